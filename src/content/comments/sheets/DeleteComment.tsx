import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { useTexts } from '../../../shared/words/texts';
import { isReply, remove } from '../requests';
import { Comments } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

export default function DeleteComment({ comment, onGone }: SheetProps<'modalDeleteComment'>) {
  const texts = useTexts(Comments);
  const main = useTexts(Main);
  const { close, busy } = useSheet();
  const [send] = useRequest(() => ({ ...remove(comment, onGone), sheet: 'closesWhenDone' }));
  const reply = isReply(comment);

  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={reply ? texts.deleteAnswer : texts.deleteComment}
      text={reply ? texts.deleteAnswerDesc : texts.deleteCommentDesc}
      action={{ label: main.delete, busy, onPress: () => void send() }}
      cancel={close}
    />
  );
}
