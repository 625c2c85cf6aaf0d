import type { Draft } from '../../shared/state/drafts';
import type { Published } from '../options/openOptions';
import type { Duration, Reaction, Visibility } from './form';
import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';

export interface NewContent {
  /** Without one, a post. */
  typeContent?: Draft['typeContent'];
  /** The content that the new one continues. */
  continued?: Published;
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

declare global {
  interface Screens {
    contentCreate: NewContent | ContentToRepost | CommentToRepost | undefined;
  }
  interface Sheets {
    /** Who will see the content. */
    modalContentCreateParamsPrivate: {
      visibility: Visibility;
      onChoose: (visibility: Visibility) => void;
    };
    /** How long a poll takes votes. */
    modalContentCreateParamsLimit: { duration: Duration; onChoose: (duration: Duration) => void };
    /** What others answer a post with. */
    modalContentCreateEmojis: {
      /** Numbers of the member's packs. */
      owned: string[];
      reaction: Reaction;
      onChoose: (reaction: Reaction) => void;
    };
    modalInfoContentCreate: undefined;
    modalContentDraws: { onUse: (draft: Draft) => void };
    /** `title` names what is being written: "le sondage". */
    modalLeaveContentCreate: { title: string; onSave: () => void; onLeave: () => void };
    /** Continues a content of one's own. */
    modalContentSuite: { content: Published };
  }
}

export default feature({
  screens: { contentCreate: screen(() => import('./ContentCreate'), { header: false }) },
  sheets: {
    modalContentCreateParamsPrivate: bottomSheet(() => import('./sheets/ChooseVisibility')),
    modalContentCreateParamsLimit: bottomSheet(() => import('./sheets/ChooseDuration')),
    modalContentCreateEmojis: bottomSheet(() => import('./sheets/ChooseEmojis')),
    modalInfoContentCreate: bottomSheet(() => import('./sheets/FirstVisit'), { popupNumber: 41 }),
    modalContentDraws: dialog(() => import('./sheets/Drafts'), { dismissOnTouchBack: false }),
    modalLeaveContentCreate: dialog(() => import('./sheets/SaveDraft')),
    modalContentSuite: bottomSheet(() => import('./sheets/Continue')),
  },
});
