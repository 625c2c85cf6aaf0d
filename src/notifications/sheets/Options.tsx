import { useSheet } from '../../shared/open/openSheet';
import { Main } from '../../shared/words/common';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { useTexts } from '../../shared/words/texts';
import { markRead, remove } from '../list/actions';
import { Notifications } from '../texts';
import type { SheetProps } from '../../shared/open/names';

export default function Options({ notification }: SheetProps<'modalOptionsNotifs'>) {
  const texts = useTexts(Notifications);
  const main = useTexts(Main);
  const { closeThen } = useSheet();

  return (
    <SheetPanel title="Notification">
      {!notification.notif_read && (
        <OptionRow
          icon="check-all"
          label={texts.markAsRead}
          onPress={closeThen(() => markRead(notification))}
        />
      )}
      <OptionRow
        danger
        icon="trash-can-outline"
        label={main.delete}
        onPress={closeThen(() => remove(notification))}
      />
    </SheetPanel>
  );
}
