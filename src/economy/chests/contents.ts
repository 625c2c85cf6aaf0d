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
    { picture: 'chestIcons/gigsColorsBlank', text: 'colors' },
    { picture: 'chestIcons/emojiOpinion', text: 'emojis' },
    { picture: 'gigs', text: 'gigs500' },
    { picture: 'chestIcons/premium', text: 'premium', note: 'adds' },
  ],
  rare: [
    { picture: 'chestIcons/contour', text: 'outlineRare' },
    { picture: 'chestIcons/gigsColorsBlank', text: 'colors' },
    { picture: 'gigs', text: 'gigs1000' },
    { picture: 'chestIcons/premium', text: 'premium', note: 'adds' },
    { picture: 'music', text: 'music', note: 'orDoro' },
  ],
  legendary: [
    { picture: 'coloredTextBlank', text: 'nameColor' },
    { picture: 'chestIcons/addPhoto', text: 'cover', note: 'orDetective' },
    { picture: 'chestIcons/contour', text: 'outlineEpic' },
    { picture: 'gigs', text: 'gigs3000' },
    { picture: 'chestIcons/premium', text: 'premium', note: 'adds' },
    { picture: 'chestIcons/detective', text: 'detective', note: 'adds' },
  ],
  simple: [
    { picture: 'badgeBlank', text: 'badge' },
    { picture: 'promoteBlank', text: 'boost' },
    { picture: 'gigs', text: 'gigs250' },
    { picture: 'chestIcons/premium', text: 'premium', note: 'adds' },
    { picture: 'chestIcons/detective', text: 'detective', note: 'adds' },
    { picture: 'tovreLiveBlank', text: 'didoRizire' },
    { picture: 'chestIcons/gigsColorsBlank', text: 'colors' },
  ],
};
