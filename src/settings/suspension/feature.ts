import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    UserBanContest: undefined;
    UserBanChat: undefined;
  }
}

export default feature({
  screens: {
    UserBanContest: screen(() => import('./UserBanContest'), {
      title: { FR: 'Contester un banissement', EN: 'Appeal against a suspension' },
    }),
    UserBanChat: screen(() => import('./UserBanChat'), { header: false }),
  },
});
