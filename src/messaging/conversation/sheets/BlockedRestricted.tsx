import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { TwoFaces } from '../../../shared/people/TwoFaces';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { useTexts } from '../../../shared/words/texts';
import { MessagesContent } from '../texts';

/** The other member has settings that keep this message away. */
export default function BlockedRestricted({
  pseudo,
  picture,
}: SheetProps<'modalMsgBlockedRestricted'>) {
  const texts = useTexts(MessagesContent);
  const { close } = useSheet();
  return (
    <DialogPanel
      head={<TwoFaces picture={picture} sign="exclamationMarkRed" />}
      title={texts.unable}
      text={`${texts.cantSendMsg} ${pseudo} ${texts.cantSendMsg2}`}
      cancel={close}
    />
  );
}
