import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { DialogPanel } from '../../../app/ui/DialogPanel';
import { useTexts } from '../../../app/ui/texts';
import { isReply, remove } from '../requests';
import type { CommentsSheets } from '../sheets';
import { Comments } from '../texts';

export default function DeleteComment({ comment, onGone }: CommentsSheets['modalDeleteComment']) {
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
