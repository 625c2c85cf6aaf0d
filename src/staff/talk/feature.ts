import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Messaging: undefined;
    SecretChat: undefined;
  }
}

/** Where the staff write: to members in the service's name, and among themselves. */
export default feature({
  screens: {
    Messaging: screen(() => import('./Messaging'), {
      flat: true,
      staff: true,
      title: '0 Messages Rozider',
    }),
    SecretChat: screen(() => import('./SecretChat'), { header: false, staff: true }),
  },
});
