import { useSheet } from '../../../shared/open/openSheet';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { useTexts } from '../../../shared/words/texts';
import { MessagesContent } from '../texts';

/** An invitation to another messenger. */
export default function BlockedMessenger() {
  const texts = useTexts(MessagesContent);
  const { close } = useSheet();
  return (
    <DialogPanel
      danger
      icon="message-off-outline"
      title={texts.forbid}
      text={texts.forbidDesc}
      cancel={close}
    />
  );
}
