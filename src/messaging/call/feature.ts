import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** Shows the call that goes on; it opens by itself. */
    Call: undefined;
  }
}

export default feature({
  behind: [() => import('./Calls')],
  screens: {
    Call: screen(() => import('./Call'), { header: false, tint: 'white', still: true, once: true }),
  },
});
