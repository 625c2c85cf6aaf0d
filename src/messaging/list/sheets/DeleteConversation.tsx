import { StackActions } from '@react-navigation/native';
import { navigationRef } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { TwoFaces } from '../../../shared/people/TwoFaces';
import { useTexts } from '../../../shared/words/texts';
import { Sheets } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** Asks before a conversation goes, and leaves whatever showed it. */
export default function DeleteConversation({
  conversation,
  remove,
}: SheetProps<'modalDeleteConversation'>) {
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
