import { useSheet } from '../../shared/open/openSheet';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { useTexts } from '../../shared/words/texts';
import { removeAll } from '../list/actions';
import { Notifications } from '../texts';

export default function DeleteAll() {
  const texts = useTexts(Notifications);
  const { close, closeThen } = useSheet();
  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={texts.deleteNotif}
      text={texts.deleteNotifDesc}
      action={{ label: texts.deletedAll, onPress: closeThen(removeAll) }}
      cancel={close}
    />
  );
}
