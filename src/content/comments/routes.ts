import type { Comment } from './comment';

/** The screens of this folder, and what they are opened with. */
export interface CommentsRoutes {
  windowContent: {
    type: string;
    id: string | number;
    color?: string | number;
    /** A comment to bring forward; with `isAnswerUnder`, a reply to one. */
    IDToShow?: string | number;
    isAnswerUnder?: number;
  };
  windowAnswersUnder: {
    selectedAnswer: Comment;
    dataContentParent: { anonymous: boolean; id_user: string };
    /** The comment has more or fewer replies now. */
    onCount: (change: number) => void;
  };
}

export const commentsScreens = {
  windowContent: () => import('./windowContent'),
  windowAnswersUnder: () => import('./windowAnswersUnder'),
};
