import { StackActions } from '@react-navigation/native';
import { navigationRef } from '../../../app/navigation';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { DialogPanel } from '../../../app/ui/DialogPanel';
import { TwoFaces } from '../../../app/ui/people/TwoFaces';
import { useTexts } from '../../../app/ui/texts';
import type { ConversationsSheets } from '../sheets';
import { Sheets } from '../texts';

/** Asks before a conversation goes, and leaves whatever showed it. */
export default function DeleteConversation({
  conversation,
  remove,
}: ConversationsSheets['modalDeleteConversation']) {
  const texts = useTexts(Sheets);
  const main = useTexts(Main);
  const { close } = useSheet();
  return (
    <DialogPanel
      danger
      head={<TwoFaces picture={conversation.profile_img} sign="cross_red" />}
      title={texts.deleteConv}
      text={texts.deleteConvConfirm}
      action={{
        label: main.delete,
        onPress() {
          navigationRef.dispatch(StackActions.popToTop());
          remove();
        },
      }}
      cancel={close}
    />
  );
}
