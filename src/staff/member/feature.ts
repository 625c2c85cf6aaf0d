import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';
import type { OnAccount } from './account';
import type { Account } from './records';
import type { AccountField } from './fields';

/** What a warning is about, where a report has led to it. */
export interface Reported {
  type?: string;
  subject?: string;
  /** Address of a picture that shows it. */
  picture?: string;
  /** The report, which waits for the first warning. */
  report?: { id: string; settle: () => void };
}

interface AboutToLeave {
  account: Account;
  onDeleted: () => void;
}

declare global {
  interface Screens {
    /** A member's record; the flags open a sheet over it at once. */
    UserProfile: {
      id: string;
      showAvert?: 1;
      openPin?: boolean;
      showBan?: 1;
      modifyGigs?: boolean;
      imageUrl?: string;
      idReport?: string;
      typeContentReported?: string;
      subjectContentReported?: string;
    };
    FakeDetector: { profileImg: string };
  }
  interface Sheets {
    modalOptionsAdminProfile: OnAccount & AboutToLeave;
    modalAdminAvert: OnAccount & { reported?: Reported };
    modalAdminBanAsk: OnAccount;
    modalDeleteAvert: OnAccount & { idAvert: string };
    /** What is meant: a ban that somebody else has made since is no reason to lift it. */
    modalAdminBan: OnAccount & { lifts?: boolean };
    modalAdminShadowBan: OnAccount;
    modalAdminGigs: OnAccount;
    modalAdminPermissionUser: OnAccount;
    modalAdminTag: OnAccount;
    modalAdminAskVerification: OnAccount;
    modalAdminUserParams: OnAccount & { field: AccountField };
    modalAdminDeleteAccount: AboutToLeave;
    /** `deletes`: a touch takes the photo away. */
    modalFakeCheck: OnAccount & { deletes?: boolean };
  }
}

/** A member as the staff see them, and what staff can do about them. */
export default feature({
  screens: {
    UserProfile: screen(() => import('./UserProfile'), { flat: true, staff: true, title: '' }),
    FakeDetector: screen(() => import('./FakeDetector'), {
      flat: true,
      staff: true,
      title: 'Detecteur de Fake',
    }),
  },
  sheets: {
    modalOptionsAdminProfile: bottomSheet(() => import('./sheets/Options')),
    modalAdminAvert: bottomSheet(() => import('./sheets/Warn')),
    modalAdminBanAsk: dialog(() => import('./sheets/AfterWarning'), { dismissOnTouchBack: false }),
    modalDeleteAvert: bottomSheet(() => import('./sheets/DeleteWarning')),
    modalAdminBan: bottomSheet(() => import('./sheets/Ban')),
    modalAdminShadowBan: bottomSheet(() => import('./sheets/ShadowBan')),
    modalAdminGigs: bottomSheet(() => import('./sheets/Gigs')),
    modalAdminPermissionUser: bottomSheet(() => import('./sheets/Permissions')),
    modalAdminTag: bottomSheet(() => import('./sheets/Pin')),
    modalAdminAskVerification: bottomSheet(() => import('./sheets/AskIdentity')),
    modalAdminUserParams: bottomSheet(() => import('./sheets/EditField')),
    modalAdminDeleteAccount: dialog(() => import('./sheets/DeleteAccount')),
    modalFakeCheck: bottomSheet(() => import('./sheets/Pictures')),
  },
});
