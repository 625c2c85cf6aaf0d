import type { SoundInfo } from '../../app/store/records';

/** The screens of this folder, and what they are opened with. */
export interface SoundBoxRoutes {
  ModalSoundBox: { onUse: (sound: SoundInfo) => void };
}

export const soundBoxScreens = { ModalSoundBox: () => import('./ModalSoundBox') };
