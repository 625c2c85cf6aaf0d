import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { TwoFaces } from '../../../shared/people/TwoFaces';
import { DialogPanel } from '../../../shared/ui/DialogPanel';

/** Why the service hasn't taken a message. */
export default function Blocked({ title, text, picture }: SheetProps<'modalMsgBlocked'>) {
  const { close } = useSheet();
  const head = picture !== undefined && <TwoFaces picture={picture} sign="exclamationMarkRed" />;
  return (
    <DialogPanel
      danger={!head}
      icon={head ? undefined : 'message-off-outline'}
      head={head}
      title={title}
      text={text}
      cancel={close}
    />
  );
}
