import { bottomSheet, dialog, feature, screen } from '../shared/open/feature';
import type { GroupInfo, GroupMember } from './records';

declare global {
  interface Screens {
    GroupsExplore: undefined;
    GroupHome: { idGroup: string };
    GroupOptions: {
      idGroup: string;
      /** 1: opens on the requests to join. */
      goSeeRequest?: 1;
    };
    GroupCreate: undefined;
  }
  interface Sheets {
    modalGroupOptions: { group: GroupInfo; member: GroupMember };
    modalGroupGiveGigs: { idGroup: string; member: GroupMember };
    /** Tells who got how many Doro from the member. */
    modalApprovedGigsOffer: {
      userToOffer: Pick<GroupMember, 'pseudo' | 'profile_img'>;
      gigsNB: number;
    };
    /** Who asks to join. */
    modalGroupAsk: { idGroup: string };
    modalGroupStatus: { idGroup: string };
    modalGroupAddScore: { idGroup: string };
    /** Leaves it, or deletes one's own. */
    modalGroupEnd: { group: GroupInfo };
  }
}

export default feature({
  screens: {
    GroupsExplore: screen(() => import('./explore/GroupsExplore'), {
      flat: true,
      title: { FR: 'Explorer les groupes', EN: 'Explore groups' },
    }),
    GroupHome: screen(() => import('./home/GroupHome'), { clear: true, title: '' }),
    GroupOptions: screen(() => import('./options/GroupOptions'), { clear: true, title: '' }),
    GroupCreate: screen(() => import('./create/GroupCreate'), {
      flat: true,
      title: { FR: 'Créer mon groupe', EN: 'Create my group' },
    }),
  },
  sheets: {
    modalGroupOptions: bottomSheet(() => import('./sheets/MemberOptions')),
    modalGroupGiveGigs: bottomSheet(() => import('./sheets/GiveGigs')),
    modalApprovedGigsOffer: dialog(() => import('./sheets/ApprovedGift')),
    modalGroupAsk: bottomSheet(() => import('./sheets/Requests')),
    modalGroupStatus: bottomSheet(() => import('./sheets/Status')),
    modalGroupAddScore: bottomSheet(() => import('./sheets/AddScore')),
    modalGroupEnd: dialog(() => import('./sheets/End')),
  },
});
