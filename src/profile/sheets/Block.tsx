/*
 * Asks for confirmation, then blocks somebody. The press moves the member away first and sends the
 * request after that, so the screen doesn't wait for the answer. Cancelling closes the dialog and
 * sends nothing.
 */
import { StackActions } from '@react-navigation/native';
import { navigationRef } from '../../shared/open/navigation';
import { setBlocked } from '../../shared/people/blocking';
import { useRequest } from '../../shared/ask/useRequest';
import { useSheet } from '../../shared/open/openSheet';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';
import { TwoFaces } from '../../shared/people/TwoFaces';
import type { SheetProps } from '../../shared/open/names';

/** Asks before somebody is blocked. */
export default function Block({ user, leaves }: SheetProps<'modalBlockUser'>) {
  const words = useTexts(texts.Block);
  const { close } = useSheet();
  const [send] = useRequest(() => setBlocked(user, true));

  return (
    <DialogPanel
      danger
      head={<TwoFaces picture={user.profileImg} sign="blockRed" />}
      title={`${words.block} ${user.pseudo}`}
      text={`${words.byBlocking} ${user.pseudo}, ${words.byBlocking2}`}
      action={{
        label: words.block,
        // One of two ways out is taken: back to the first screen of the stack, or just closing the
        // dialog. The request follows in both cases, and its promise is deliberately not awaited.
        onPress() {
          if (leaves) navigationRef.dispatch(StackActions.popToTop());
          else close();
          void send();
        },
      }}
      cancel={close}
    />
  );
}
