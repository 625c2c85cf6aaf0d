import type { Media } from '../platform/media.types';
import { bottomSheet, feature, screen } from '../shared/open/feature';

declare global {
  interface Screens {
    GroupsExplore: undefined;
    GroupHome: { idGroup: string };
    GroupOptions: {
      idGroup: string;
      /** The picture to show while the group is still to come. */
      groupIcon?: string;
      /** 1: opens on the requests to join. */
      goSeeRequest?: 1;
    };
    GroupCreate: undefined;
  }
  interface Sheets {
    modalMediaChooseGroup: { media: Media; onSend: (media: Media) => void };
  }
}

export default feature({
  screens: {
    GroupsExplore: screen(() => import('./explore/GroupsExplore'), {
      flat: true,
      title: { FR: 'Explorer les groupes', EN: 'Explore groups' },
    }),
    GroupHome: screen(() => import('./home/GroupHome'), { clear: true, title: '' }),
  },
  sheets: {
    modalMediaChooseGroup: bottomSheet(() => import('./chat/ChosenPhoto')),
  },
});
