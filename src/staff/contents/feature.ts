import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';
import type { StaffContent } from '../shared/content';
import type { Step } from '../shared/steps';
import type { Decision } from '../shared/useDecisions';

declare global {
  interface Screens {
    Contents: undefined;
    /** One kind of content; `titleFR` names several of them. */
    ContentsSpecific: {
      typeContent: 'poll' | 'poll_photos' | 'likeornot';
      title: string;
      titleFR: string;
    };
    /** A list by its key, what stands under a content, or what one member has written. */
    ContentsMultiple: {
      typeContent: string;
      title?: string;
      parentContent?: StaffContent;
      idContent?: string;
      getUserContent?: 1;
      idUser?: string;
    };
    ContentsFullscreen: { idContent: string; typeContent: string };
    ContentsSuspicious: undefined;
    UserContents: { idUser: string; pseudoUser: string };
    UserContentMedias: {
      idUser: string;
      pseudoUser: string;
      profileImgUser: string;
      nameUser: string;
    };
  }
  interface Sheets {
    modalOptionsContentSuspicious: {
      content: StaffContent;
      decide: (decision: Decision) => void;
      waits: Step;
      onDeleted: () => void;
    };
    /** After a deletion: is its author to be warned? */
    modalAdminAvertAsk: { idUserContent: string };
    modalAdminSendPollDay: { idPoll: string; question: string };
  }
}

const look = { flat: true, staff: true } as const;

/** What members write, as staff look through it. */
export default feature({
  screens: {
    Contents: screen(() => import('./Contents'), { ...look, title: 'Contenus' }),
    ContentsSpecific: screen(() => import('./ContentsSpecific'), { ...look, title: '' }),
    ContentsMultiple: screen(() => import('./ContentsMultiple'), { ...look, title: 'Contenus' }),
    ContentsFullscreen: screen(() => import('./ContentsFullscreen'), {
      ...look,
      title: 'Gestion du contenu',
    }),
    ContentsSuspicious: screen(() => import('./ContentsSuspicious'), {
      ...look,
      title: 'Contenus suspects',
    }),
    UserContents: screen(() => import('./UserContents'), { ...look, title: '' }),
    UserContentMedias: screen(() => import('./UserContentMedias'), { ...look, title: '' }),
  },
  sheets: {
    modalOptionsContentSuspicious: bottomSheet(() => import('./sheets/Caught')),
    modalAdminAvertAsk: dialog(() => import('./sheets/AskToWarn')),
    modalAdminSendPollDay: bottomSheet(() => import('./sheets/PollOfTheDay')),
  },
});
