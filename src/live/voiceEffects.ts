import type { VoiceEffect } from '../platform/voiceEffects.types';

interface Voice {
  id: number;
  name: string;
  color: string;
  effect: VoiceEffect;
}

/** Voices that members buy, by the number that the service knows them by. */
export const voiceEffects: readonly Voice[] = [
  { id: 12, name: 'Electronique', color: 'rgb(122, 60, 254)', effect: { hum: 90 } },
  { id: 4, name: 'Homme', color: 'rgb(88, 139, 33)', effect: { pitch: 0.82 } },
  { id: 6, name: 'Homme 2', color: 'rgb(190, 84, 80)', effect: { pitch: 0.7 } },
  { id: 5, name: 'Spirale', color: 'rgb(40, 128, 24)', effect: { waver: 6 } },
  { id: 3, name: 'Robot', color: 'rgb(122, 114, 14)', effect: { hum: 45 } },
  { id: 8, name: 'Echo', color: 'rgb(10, 120, 150)', effect: { echo: 0.26 } },
  { id: 13, name: 'Femme', color: 'rgb(40, 126, 70)', effect: { pitch: 1.22 } },
  { id: 10, name: 'Femme 2', color: 'rgb(8, 126, 112)', effect: { pitch: 1.36 } },
  { id: 7, name: 'Monstre', color: 'rgb(176, 84, 4)', effect: { pitch: 0.55 } },
  { id: 1, name: 'Extraterrestre', color: 'rgb(11, 125, 115)', effect: { pitch: 1.5, hum: 30 } },
  { id: 11, name: 'Autotune', color: 'rgb(135, 49, 66)', effect: { pitch: 1.06, echo: 0.05 } },
];

export const voicePrice = 500;
