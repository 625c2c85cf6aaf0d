import type { PictureName } from '../../shared/ui/pictures/pictures';
import type { chestKinds } from '../chestKinds';
import type { ChestBuy } from './texts';

type Words = keyof (typeof ChestBuy)['FR'];

interface Content {
  picture: PictureName;
  text: Words;
  /** Smaller, below it. */
  note?: Words;
}

/** What each kind of chest may hold. */
export const contents: Record<(typeof chestKinds)[number]['name'], readonly Content[]> = {
  common: [
    { picture: 'chestIcons/gigsColorsBlank', text: 'colors5' },
    { picture: 'chestIcons/emojiOpinion', text: 'emojis' },
    { picture: 'gigs', text: 'gigs500' },
    { picture: 'chestIcons/premium', text: 'premium3', note: 'adds' },
  ],
  rare: [
    { picture: 'chestIcons/contour', text: 'outlineRare' },
    { picture: 'chestIcons/gigsColorsBlank', text: 'colors10' },
    { picture: 'gigs', text: 'gigs1000' },
    { picture: 'chestIcons/premium', text: 'premium7', note: 'adds' },
    { picture: 'music', text: 'music', note: 'orDoro' },
  ],
  legendary: [
    { picture: 'coloredTextBlank', text: 'nameColor' },
    { picture: 'chestIcons/addPhoto', text: 'cover', note: 'orDetective' },
    { picture: 'chestIcons/contour', text: 'outlineEpic' },
    { picture: 'gigs', text: 'gigs3000' },
    { picture: 'chestIcons/premium', text: 'premium30', note: 'adds' },
    { picture: 'chestIcons/detective', text: 'detective7', note: 'adds' },
  ],
  simple: [
    { picture: 'badgeBlank', text: 'badge' },
    { picture: 'promoteBlank', text: 'boost' },
    { picture: 'gigs', text: 'gigs250' },
    { picture: 'chestIcons/premium', text: 'premium1', note: 'adds' },
    { picture: 'chestIcons/detective', text: 'detective1', note: 'adds' },
    { picture: 'tovreLiveBlank', text: 'didoRizire' },
    { picture: 'chestIcons/gigsColorsBlank', text: 'colors3' },
  ],
};
