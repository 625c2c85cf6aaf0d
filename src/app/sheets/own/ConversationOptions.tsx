/*
 * Offers three actions on one conversation, all handed in by the opener. Pinning and notifications
 * run at once after the sheet closes; deletion passes `remove` on, uncalled, to a confirmation
 * sheet that takes this one's place.
 */
import { Conversation } from '../../texts';
import { OptionRow } from '../../ui/OptionRow';
import { SheetPanel } from '../../ui/SheetPanel';
import { useTexts } from '../../ui/texts';
import { useSheet } from '../openSheet';
import type { OwnSheets } from './sheets';

export default function ConversationOptions({
  title,
  conversation,
  pin,
  setNotifications,
  remove,
}: OwnSheets['modalOptionsMessages']) {
  const texts = useTexts(Conversation);
  const { close, replace } = useSheet();

  // Closes before acting, so `act` runs when the sheet has already been told to go. Deletion
  // doesn't come through here, as `replace` handles the change of sheet.
  function closeThen(act: () => void) {
    close();
    act();
  }

  return (
    <SheetPanel title={title}>
      <OptionRow
        icon={conversation.pinned ? 'pin-off-outline' : 'pin-outline'}
        label={conversation.pinned ? texts.unpin : texts.pin}
        onPress={() => closeThen(pin)}
      />
      <OptionRow
        icon={conversation.notificationsStatus ? 'bell-off-outline' : 'bell-outline'}
        label={conversation.notificationsStatus ? texts.disableNotif : texts.enableNotif}
        onPress={() => closeThen(setNotifications)}
      />
      <OptionRow
        icon="trash-can-outline"
        danger
        label={texts.deleteConv}
        onPress={() => replace('modalDeleteConversation', { conversation, remove })}
      />
    </SheetPanel>
  );
}
