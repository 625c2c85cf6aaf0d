import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { useTexts } from '../../../shared/words/texts';
import { Options } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

export default function DeleteCommentRepost({ request }: SheetProps<'modalDeleteRepostComment'>) {
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const { close, busy } = useSheet();
  const [send] = useRequest(() => ({ sheet: 'closesWhenDone', ...request }));

  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={texts.deleteRepost}
      text={texts.deleteCommentRepostConfirm}
      action={{ label: main.delete, busy, onPress: () => void send() }}
      cancel={close}
    />
  );
}
