import { section } from '../shared/words/texts';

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

export const ForVIP = section(
  {
    get: 'Obtenir le V.I.P',
    outlines:
      'Les V.I.P achètent tous les contours. Celui du jour est pour tout le monde, en boutique.',
  },
  {
    get: 'Get V.I.P',
    outlines:
      'V.I.P members can buy any outline. The outline of the day is for everybody, in the shop.',
  },
);
