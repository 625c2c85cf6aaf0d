import type { Request } from '../../shared/ask/useRequest';
import type { Published, WithOptions } from './openOptions';
import type { Person } from '../../shared/people/barred';
import { bottomSheet, dialog, feature } from '../../shared/open/feature';

declare global {
  interface Sheets {
    modalOptionsContent: { content: WithOptions };
    modalOptionsRepost: { content: Published };
    modalSecurityContent: { content: WithOptions; isPrivate: boolean };
    modalNotifContent: { content: WithOptions; isMuted: boolean; isAuthor: boolean };
    modalDeleteRepost: { content: Published };
    /** From a content, or from the member's profile. */
    modalMaskUser: { user: Person; content?: WithOptions };
    /** `name` says what is deleted: "ce sondage". The sheet sends the request and stays meanwhile. */
    modalDeleteContent: { name: string; request: Request<unknown> };
    /**
     * Changes any text; `save` tells the request for it. Closes once it is saved. `of` names whose
     * text it is: changes that aren't saved wait there.
     */
    modalEditContent: {
      of: string;
      title: string;
      text: string;
      /** In characters. */
      atMost?: number;
      /** There is a picture or a voice beside it: it may be taken away. */
      mayGo: boolean;
      save: (text: string) => Request<unknown>;
    };
    /** Takes a reposted comment back by this request. */
    modalDeleteRepostComment: { request: Request<unknown> };
  }
}

export default feature({
  sheets: {
    modalOptionsContent: bottomSheet(() => import('./sheets/ContentOptions')),
    modalOptionsRepost: bottomSheet(() => import('./sheets/RepostOptions')),
    modalSecurityContent: bottomSheet(() => import('./sheets/Privacy')),
    modalNotifContent: bottomSheet(() => import('./sheets/ContentNotifications')),
    modalDeleteRepost: dialog(() => import('./sheets/DeleteRepost')),
    modalMaskUser: dialog(() => import('./sheets/HideAuthor')),
    modalDeleteContent: dialog(() => import('./sheets/DeleteContent')),
    modalEditContent: bottomSheet(() => import('./sheets/EditText')),
    modalDeleteRepostComment: dialog(() => import('./sheets/DeleteCommentRepost')),
  },
});
