import type { PictureName } from '../shared/ui/pictures/pictures';

export interface ChestKind {
  /** By which requests name it. */
  number: 1 | 2 | 3 | 4;
  name: 'common' | 'rare' | 'legendary' | 'simple';
  closed: PictureName;
  opened: PictureName;
  /** Of its page, from the top to the bottom. */
  colors: readonly [string, string];
}

export const chestKinds: readonly ChestKind[] = [
  {
    number: 4,
    name: 'simple',
    closed: 'chestIcons/4_closed',
    opened: 'chestIcons/4_opened',
    colors: ['rgb(0, 63, 165)', 'rgb(85, 180, 247)'],
  },
  {
    number: 1,
    name: 'common',
    closed: 'chestIcons/5_closed',
    opened: 'chestIcons/5_opened',
    colors: ['rgb(0, 105, 22)', 'rgb(18, 212, 76)'],
  },
  {
    number: 2,
    name: 'rare',
    closed: 'chestIcons/2_closed',
    opened: 'chestIcons/2_opened',
    colors: ['rgb(97, 0, 173)', 'rgb(215, 166, 255)'],
  },
  {
    number: 3,
    name: 'legendary',
    closed: 'chestIcons/3_closed',
    opened: 'chestIcons/3_opened',
    colors: ['rgb(165, 0, 43)', 'rgb(255, 108, 134)'],
  },
];
