import type { SoundInfo } from '../../shared/state/records';
import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    ModalSoundBox: { onUse: (sound: SoundInfo) => void };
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
