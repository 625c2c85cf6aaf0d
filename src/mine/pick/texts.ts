import { section } from '../../shared/words/texts';

export const Cities = section(
  {
    title: 'Ma ville',
    enterCity: 'Cherche ta ville',
    cityDesc: 'Les membres de ta ville te trouveront plus facilement',
    noResult: 'Aucune ville ne commence comme ça',
  },
  {
    title: 'My city',
    enterCity: 'Search for your city',
    cityDesc: 'Members of your city will find you more easily',
    noResult: 'No city begins like that',
  },
);

export const Outlines = section(
  {
    title: 'Contour',
    myOutlines: 'Mes contours',
    shop: 'Boutique',
    none: 'Aucun',
    common: 'Commun',
    rare: 'Rare',
    legendary: 'Légendaire',
    legendary2: 'Animé',
    dontHave: 'Tu n’as pas encore de contour',
    dontHaveDesc: 'Gagne-en dans les coffres, ou choisis-en un dans la boutique.',
    ownAll: 'Tu as tous les contours !',
    titleOutline: 'Obtenir ce contour',
    noOwn: 'Voilà ce qu’il donne autour de ta photo.',
    buy: 'Acheter',
    needVIP: 'Tu dois posséder le grade V.I.P pour ceci',
    colorBought: 'Ce contour est à toi, et tu le portes déjà',
  },
  {
    title: 'Outline',
    myOutlines: 'My outlines',
    shop: 'Shop',
    none: 'None',
    common: 'Common',
    rare: 'Rare',
    legendary: 'Legendary',
    legendary2: 'Moving',
    dontHave: 'You have no outline yet',
    dontHaveDesc: 'Win some in the chests, or choose one in the shop.',
    ownAll: 'You have all the outlines!',
    titleOutline: 'Get this outline',
    noOwn: 'This is how it looks around your picture.',
    buy: 'Buy',
    needVIP: 'You need the V.I.P grade for this',
    colorBought: 'This outline is yours, and you are wearing it',
  },
);

export const NameColors = section(
  {
    title: 'Couleur du nom',
    colorDesc: 'Ton nom s’écrit dans cette couleur partout dans l’application.',
    none: 'Aucune',
    locked: 'Cette couleur est verrouillée',
    lockedDesc: 'Les couleurs de nom se gagnent dans les coffres légendaires.',
    seeChests: 'Voir les coffres',
    notColor: 'Écris # et six chiffres ou lettres de A à F',
  },
  {
    title: 'Name colour',
    colorDesc: 'Your name is written in this colour all over the app.',
    none: 'None',
    locked: 'This colour is locked',
    lockedDesc: 'Name colours can be won in the legendary chests.',
    seeChests: 'See the chests',
    notColor: 'Write # and six digits or letters from A to F',
  },
);
