import type { Opinion } from '../../shared/state/records';
import type { ChangeComment, Comment, Rights } from './comment';
import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';

interface Options {
  comment: Comment;
  rights: Rights;
  change: ChangeComment;
  onGone: () => void;
}

const options = bottomSheet(() => import('./sheets/CommentOptions'));
const remove = dialog(() => import('./sheets/DeleteComment'));

declare global {
  interface Screens {
    windowContent: {
      type: string;
      id: string | number;
      /** A comment to bring forward; with `isAnswerUnder`, a reply to one. */
      IDToShow?: string | number;
      isAnswerUnder?: number;
    };
    windowAnswersUnder: {
      comment: Comment;
      content: { anonymous: boolean; id_user: string };
      /** The comment has more or fewer replies now. */
      onCount: (change: number) => void;
    };
  }
  interface Sheets {
    modalOptionsComment: Options & { onPin: (pinned: boolean) => void };
    modalOptionsAnswer: Options;
    modalDeleteComment: Pick<Options, 'comment' | 'onGone'>;
    modalDeleteAnswer: Pick<Options, 'comment' | 'onGone'>;
    modalCommentLike: Pick<Options, 'comment' | 'change'>;
    /** What an edited text said before. */
    modalShowEditedContent: { opinion: Opinion } | { comment: Comment };
  }
}

export default feature({
  screens: {
    windowContent: screen(() => import('./windowContent'), {
      flat: true,
      title: { FR: 'Contenu', EN: 'Content' },
    }),
    windowAnswersUnder: screen(() => import('./windowAnswersUnder'), {
      flat: true,
      title: { FR: 'Réponses', EN: 'Answers' },
    }),
  },
  sheets: {
    modalOptionsComment: options,
    modalOptionsAnswer: options,
    modalDeleteComment: remove,
    modalDeleteAnswer: remove,
    modalCommentLike: dialog(() => import('./sheets/React')),
    modalShowEditedContent: bottomSheet(() => import('./sheets/FormerTexts'), {
      dismissOnTouchBack: false,
    }),
  },
});
