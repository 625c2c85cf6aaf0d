/*
 * Registers the screens and sheets where staff decide about members. The global declarations give
 * each name the type of its parameters, and the object at the end ties the same names to modules
 * that are imported when needed. Both sheets load the same component, so what sets them apart is
 * the ReasonAsked their opener passes.
 */
import { bottomSheet, feature, screen } from '../../shared/open/feature';
import type { Tone } from '../shared/tones';
import type { Decision } from '../shared/useDecisions';

/** What a sheet asks that explains a decision to the member. */
export interface ReasonAsked {
  title: string;
  notice: string;
  tone: Tone;
  button: string;
  /** "0" where nothing was written. */
  decision: (message: string) => Pick<Decision, 'path' | 'fields' | 'done'>;
  /** Its case leaves the list. */
  settle: () => void;
}

/**
 * Merges into the app-wide interfaces, so a name has to be unique among all features. `undefined`
 * marks a screen that takes no parameters.
 */
declare global {
  interface Screens {
    AgeCenter: undefined;
    MissMisterRequest: undefined;
    UserBanContestAdmin: undefined;
    UserIdentityVerification: undefined;
    UserShadowBan: undefined;
  }
  interface Sheets {
    modalAdminRefuseUnban: ReasonAsked;
    modalAdminReAskVerificationIDD: ReasonAsked;
  }
}

const look = { flat: true, staff: true } as const;
/**
 * One loader for both sheets: the module is evaluated once, whichever opens first.
 */
const reason = () => import('../shared/ReasonSheet');

/** What waits for a decision about members. */
export default feature({
  screens: {
    AgeCenter: screen(() => import('./AgeCenter'), {
      ...look,
      title: "Centres de filtrages d'âge",
    }),
    MissMisterRequest: screen(() => import('./MissMisterRequest'), {
      ...look,
      title: 'Requêtes pour le Davovidir',
    }),
    UserBanContestAdmin: screen(() => import('./UserBanContestAdmin'), {
      ...look,
      title: 'Demandes de débanissement',
    }),
    UserIdentityVerification: screen(() => import('./UserIdentityVerification'), {
      ...look,
      title: "Vérifications d'identité",
    }),
    UserShadowBan: screen(() => import('./UserShadowBan'), {
      ...look,
      title: 'Utilisateurs ShadowBan',
    }),
  },
  sheets: {
    modalAdminRefuseUnban: bottomSheet(reason),
    modalAdminReAskVerificationIDD: bottomSheet(reason),
  },
});
