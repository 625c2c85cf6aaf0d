import { feature, screen } from '../../shared/open/feature';
import type { DataContent } from '../../shared/state/records';

declare global {
  interface Screens {
    DidoRizireConvert: undefined;
    /** One of the member's own. */
    PromoteContent: { item: DataContent };
  }
}

export default feature({
  screens: {
    DidoRizireConvert: screen(() => import('./DidoRizireConvert'), {
      flat: true,
      title: { FR: 'Convertir ses DidoRizire', EN: 'Convert my DidoRizire' },
    }),
    PromoteContent: screen(() => import('./PromoteContent'), {
      flat: true,
      title: { FR: 'Promouvoir', EN: 'Promote' },
    }),
  },
});
