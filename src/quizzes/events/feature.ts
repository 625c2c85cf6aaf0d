import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** The weekly quiz: ten wrong answers, and one is out. */
    DezarODader: undefined;
    /** The blind test of the evening. */
    BlindTest: undefined;
  }
}

const page = { header: false, again: true } as const;

/** What the service plays with everybody at once. */
export default feature({
  screens: {
    DezarODader: screen(() => import('./DezarODader'), page),
    BlindTest: screen(() => import('./BlindTest'), page),
  },
});
