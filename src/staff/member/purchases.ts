import type { PictureName } from '../../shared/ui/pictures/pictures';

/** What the stores call the things that are paid for, and how each is drawn. */
const pictures: readonly (readonly [name: RegExp, picture: PictureName])[] = [
  [/premium/i, 'premium'],
  [/detective/, 'detectiveBadge'],
  [/vip/, 'vip'],
  [/^chest1$/, 'chestIcons/5_closed'],
  [/^chest2$/, 'chestIcons/2_closed'],
  [/^chest3$/, 'chestIcons/3_closed'],
  [/^chest4$/, 'chestIcons/4_closed'],
  [/^Badge[123]$/, 'verified'],
  [/^hat[123]$/, 'hat'],
];

export const pictureOf = (type: string): PictureName =>
  pictures.find(([name]) => name.test(type))?.[1] ?? 'gigs';
