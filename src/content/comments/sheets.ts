import { bottomSheet, dialog } from '../../app/sheets/sheet';
import type { Opinion } from '../../app/store/records';
import type { ChangeComment, Comment, Rights } from './comment';

interface Options {
  comment: Comment;
  rights: Rights;
  change: ChangeComment;
  onGone: () => void;
}

/** The sheets of this folder, and what they are opened with. */
export interface CommentsSheets {
  modalOptionsComment: Options & { onPin: (pinned: boolean) => void };
  modalOptionsAnswer: Options;
  modalDeleteComment: Pick<Options, 'comment' | 'onGone'>;
  modalDeleteAnswer: Pick<Options, 'comment' | 'onGone'>;
  modalCommentLike: Pick<Options, 'comment' | 'change'>;
  /** What an edited text said before. */
  modalShowEditedContent: { opinion: Opinion } | { comment: Comment };
}

const options = bottomSheet(() => import('./sheets/CommentOptions'));
const remove = dialog(() => import('./sheets/DeleteComment'));

export const commentsSheets = {
  modalOptionsComment: options,
  modalOptionsAnswer: options,
  modalDeleteComment: remove,
  modalDeleteAnswer: remove,
  modalCommentLike: dialog(() => import('./sheets/React')),
  modalShowEditedContent: bottomSheet(() => import('./sheets/FormerTexts')),
};
