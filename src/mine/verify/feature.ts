import { dialog, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** Somebody whose tick was pressed; without them it is about the member. */
    ProfileVerification: { userSelected: { pseudo: string; profileImg: string } } | undefined;
  }
  interface Sheets {
    modalAvertVerificationProfile: { onContinue: () => void };
  }
}

export default feature({
  screens: {
    ProfileVerification: screen(() => import('./ProfileVerification'), {
      flat: true,
      title: { FR: 'Vérification', EN: 'Verification' },
    }),
  },
  sheets: { modalAvertVerificationProfile: dialog(() => import('./Warning')) },
});
