import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { DialogPanel } from '../../../app/ui/DialogPanel';
import { useTexts } from '../../../app/ui/texts';
import type { OptionsSheets } from '../sheets';
import { Options } from '../texts';

export default function DeleteCommentRepost({
  request,
}: OptionsSheets['modalDeleteRepostComment']) {
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const { close, busy } = useSheet();
  const [send] = useRequest(() => ({ sheet: 'closesWhenDone', ...request }));

  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={texts.deleteRepost}
      text={texts.deleteCommentRepostConfirm}
      action={{ label: main.delete, busy, onPress: () => void send() }}
      cancel={close}
    />
  );
}
