import type { Draft } from '../../app/store/contentSignals';
import type { Published } from '../options/openOptions';

/** The screens of this folder, and what they are opened with. */
export interface CreateRoutes {
  contentCreate: NewContent | ContentToRepost | CommentToRepost | undefined;
}

export interface NewContent {
  /** Without one, a post. */
  typeContent?: Draft['typeContent'];
  /** As a question names it: "le sondage". */
  title?: string;
  /** The content that the new one continues. */
  suite?: Published;
}

export interface ContentToRepost {
  typeContent: 'repost_content';
  contentReposted: Published;
}

export interface CommentToRepost {
  typeContent: 'repost_comment';
  contentReposted: RepostedComment;
}

/** What a repost needs of a comment's record. */
export interface RepostedComment {
  id: string;
  /** The content that it stands under. */
  idContent: string;
  typeContent: string;
  id_user: string;
  pseudo: string;
  profile_img: string;
  comment: string;
}

export const createScreens = { contentCreate: () => import('./ContentCreate') };
