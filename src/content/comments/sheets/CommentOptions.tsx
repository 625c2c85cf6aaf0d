import { useNavigation } from '../../../app/navigation';
import { sendRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { OptionRow } from '../../../app/ui/OptionRow';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import { edit, isReply, kindOf, pin } from '../requests';
import type { CommentsSheets } from '../sheets';
import { Comments } from '../texts';

type Props = CommentsSheets['modalOptionsAnswer'] & Partial<CommentsSheets['modalOptionsComment']>;

/** What can be done with a comment, or with a reply to one. */
export default function CommentOptions({ comment, rights, change, onGone, onPin }: Props) {
  const main = useTexts(Main);
  const texts = useTexts(Comments);
  const navigation = useNavigation();
  const { close, replace } = useSheet();
  const reply = isReply(comment);

  function report() {
    const pseudoUser = comment.anonymous ? main.anonymous : comment.pseudo;
    navigation.replace('ContentReport', {
      title: `${reply ? texts.answerOf : texts.commentOf} ${pseudoUser}`,
      typeContent: kindOf(comment),
      idContent: comment.id,
      idUser: comment.id_user,
      pseudoUser,
    });
  }

  return (
    <SheetPanel title={reply ? texts.answerComment : texts.comment}>
      {rights.pin && onPin && (
        <OptionRow
          icon={comment.pinned ? 'pin-off-outline' : 'pin-outline'}
          label={comment.pinned ? texts.deletePin : texts.pin}
          onPress={() => {
            close();
            sendRequest(pin(comment, onPin));
          }}
        />
      )}
      {rights.edit && (
        <OptionRow
          icon="pencil-outline"
          label={reply ? texts.editReply : texts.editComment}
          onPress={() =>
            replace('modalEditContent', {
              of: `${kindOf(comment)} ${comment.id}`,
              title: reply ? texts.editReply : texts.editComment,
              text: comment.answer,
              save: (text) => edit(comment, text, change),
            })
          }
        />
      )}
      {rights.remove && (
        <OptionRow
          danger
          icon="trash-can-outline"
          label={main.delete}
          onPress={() =>
            replace(reply ? 'modalDeleteAnswer' : 'modalDeleteComment', { comment, onGone })
          }
        />
      )}
      {rights.report && <OptionRow icon="flag-outline" label={main.report} onPress={report} />}
    </SheetPanel>
  );
}
