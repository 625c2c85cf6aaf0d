import type { SoundInfo } from '../../shared/state/records';
import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** `onUse`: false leaves the box open. `about`: what the sounds are for, where that isn't a comment. */
    ModalSoundBox: { onUse: (sound: SoundInfo) => boolean | void; about?: string };
  }
}

export default feature({
  screens: {
    ModalSoundBox: screen(() => import('./ModalSoundBox'), {
      header: false,
      over: true,
      still: true,
    }),
  },
});
