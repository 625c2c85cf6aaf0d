import { bottomSheet, feature, screen } from '../../shared/open/feature';
import type { Kept } from './draft';
import type { Place } from './Pictures';

export interface PictureSheet {
  hasPicture: boolean;
  /** From the member's photos. */
  onChoose: () => void;
  onChange: (picture: Kept) => void;
}

declare global {
  interface Screens {
    /** It may begin with one of its fields. */
    ProfileEdit: { setBio?: number; setCity?: number | boolean; setBirthdate?: number } | undefined;
  }
  interface Sheets {
    modalPseudoChange: undefined;
    modalOptionsProfileImgEdit: PictureSheet & { place: Place };
    modalOptionsProfileCoverEdit: PictureSheet;
  }
}

export default feature({
  screens: {
    ProfileEdit: screen(() => import('./ProfileEdit'), {
      flat: true,
      title: { FR: 'Modifier mon profil', EN: 'Edit my profile' },
    }),
  },
  sheets: {
    modalPseudoChange: bottomSheet(() => import('./sheets/Username')),
    modalOptionsProfileImgEdit: bottomSheet(() => import('./sheets/PictureOptions')),
    modalOptionsProfileCoverEdit: bottomSheet(() => import('./sheets/CoverOptions')),
  },
});
