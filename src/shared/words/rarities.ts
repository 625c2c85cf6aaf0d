import { section } from './texts';

/** How rare it is what members wear. */
export const Rarity = section(
  {
    common: 'Commun',
    rare: 'Rare',
    legendary: 'Légendaire',
    epic: 'Épique',
    animated: 'Animé',
  },
  { common: 'Common', rare: 'Rare', legendary: 'Legendary', epic: 'Epic', animated: 'Animated' },
);

export type RarityName = keyof (typeof Rarity)['FR'];

/** Of badges and hats, by their number. */
export const wearableRarity = (rarity: number): RarityName | undefined =>
  (['common', 'rare', 'legendary'] as const)[rarity - 1];

export const outlineRarity = (rarity: number): RarityName | undefined =>
  (['common', 'rare', 'epic', 'animated'] as const)[rarity - 1];
