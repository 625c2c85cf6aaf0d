/*
 * Holds the words of the picking screens, one section for each screen. A section takes the French
 * words first and the English ones second, under the same keys, and a component reads its section
 * through useTexts. A key added to one language has to be added to the other.
 */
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

/**
 * The word for shop is both the title of the second tab and the label of the button that leads
 * there from the empty page.
 */
export const Outlines = section(
  {
    title: 'Contour',
    myOutlines: 'Mes contours',
    shop: 'Boutique',
    none: 'Aucun',
    dontHave: 'Tu n’as pas encore de contour',
    dontHaveDesc: 'Gagne-en dans les coffres, ou choisis-en un dans la boutique.',
    ownAll: 'Tu as tous les contours !',
  },
  {
    title: 'Outline',
    myOutlines: 'My outlines',
    shop: 'Shop',
    none: 'None',
    dontHave: 'You have no outline yet',
    dontHaveDesc: 'Win some in the chests, or choose one in the shop.',
    ownAll: 'You have all the outlines!',
  },
);

/**
 * notColor puts into words the pattern that AnyColor tests, so the two must change together.
 */
export const NameColors = section(
  {
    title: 'Couleur du nom',
    colorDesc: 'Ton nom s’écrit dans cette couleur partout dans l’application.',
    none: 'Aucune',
    locked: 'Cette couleur est verrouillée',
    lockedDesc: 'Les couleurs de nom se gagnent dans les coffres légendaires.',
    seeChests: 'Voir les coffres',
    validate: 'Valider',
    notColor: 'Écris # et six chiffres ou lettres de A à F',
  },
  {
    title: 'Name colour',
    colorDesc: 'Your name is written in this colour all over the app.',
    none: 'None',
    locked: 'This colour is locked',
    lockedDesc: 'Name colours can be won in the legendary chests.',
    seeChests: 'See the chests',
    validate: 'Confirm',
    notColor: 'Write # and six digits or letters from A to F',
  },
);
