import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { TwoFaces } from '../../../shared/people/TwoFaces';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { useTexts } from '../../../shared/words/texts';
import { MessagesContent } from '../texts';

/** Too many messages in too short a time. */
export default function BlockedSpam({ picture }: SheetProps<'modalMsgBlockedSpam'>) {
  const texts = useTexts(MessagesContent);
  const { close } = useSheet();
  return (
    <DialogPanel
      head={<TwoFaces picture={picture} sign="exclamationMarkRed" />}
      title={texts.blockedAction}
      text={texts.unableToSendMsg}
      cancel={close}
    />
  );
}
