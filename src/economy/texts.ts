import { section } from '../shared/words/texts';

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

export const ChestNames = section(
  {
    common: 'Coffre commun',
    rare: 'Coffre rare',
    legendary: 'Coffre légendaire',
    simple: 'Coffre simple',
  },
  {
    common: 'Common chest',
    rare: 'Rare chest',
    legendary: 'Legendary chest',
    simple: 'Simple chest',
  },
);
