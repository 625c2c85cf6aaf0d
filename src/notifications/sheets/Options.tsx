import { useSheet } from '../../app/sheets/openSheet';
import { Main } from '../../app/texts';
import { OptionRow } from '../../app/ui/OptionRow';
import { SheetPanel } from '../../app/ui/SheetPanel';
import { useTexts } from '../../app/ui/texts';
import { markRead, remove } from '../list/actions';
import type { NotificationsSheets } from '../sheets';
import { Notifications } from '../texts';

export default function Options({ item }: NotificationsSheets['modalOptionsNotifs']) {
  const texts = useTexts(Notifications);
  const main = useTexts(Main);
  const { close } = useSheet();

  function closeThen(act: (notification: typeof item) => void) {
    close();
    act(item);
  }

  return (
    <SheetPanel title="Notification">
      {!item.notif_read && (
        <OptionRow icon="check-all" label={texts.markAsRead} onPress={() => closeThen(markRead)} />
      )}
      <OptionRow
        danger
        icon="trash-can-outline"
        label={main.delete}
        onPress={() => closeThen(remove)}
      />
    </SheetPanel>
  );
}
