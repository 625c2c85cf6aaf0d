import { useNavigation } from '../../../shared/open/navigation';
import { sendRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { authorForService } from '../../../shared/state/records';
import { Main } from '../../../shared/words/common';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import { edit, isReply, kindOf, pin } from '../requests';
import { Comments } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

type Props = SheetProps<'modalOptionsAnswer'> & Partial<SheetProps<'modalOptionsComment'>>;

/** What can be done with a comment, or with a reply to one. */
export default function CommentOptions({ comment, rights, change, onGone, onPin }: Props) {
  const main = useTexts(Main);
  const texts = useTexts(Comments);
  const navigation = useNavigation();
  const { replace, closeThen } = useSheet();
  const reply = isReply(comment);

  function report() {
    const pseudoUser = comment.anonymous ? main.anonymous : comment.pseudo;
    navigation.replace('ContentReport', {
      title: `${reply ? texts.answerOf : texts.commentOf} ${pseudoUser}`,
      typeContent: kindOf(comment),
      idContent: comment.id,
      idUser: authorForService(comment),
      pseudoUser,
    });
  }

  return (
    <SheetPanel title={reply ? texts.answerComment : texts.comment}>
      {rights.pin && onPin && (
        <OptionRow
          icon={comment.pinned ? 'pin-off-outline' : 'pin-outline'}
          label={comment.pinned ? texts.deletePin : texts.pin}
          onPress={closeThen(() => sendRequest(pin(comment, onPin)))}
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
              mayGo: Boolean(comment.file ?? comment.audio ?? comment.gif ?? comment.soundbox_id),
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
