import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    AdminMenu: undefined;
    User: undefined;
  }
}

/** Where the staff begin, and where they look for members. */
export default feature({
  screens: {
    AdminMenu: screen(() => import('./AdminMenu'), { header: false, staff: true }),
    User: screen(() => import('./User'), { flat: true, staff: true, title: 'Utilisateurs' }),
  },
});
