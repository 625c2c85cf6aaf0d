/*
 * Holds the wording of the Christmas events, each section given in French and then in English
 * under the same keys. The sentences about a falling gift are pieced together by the code that
 * shows them, which puts one space between fragments, so the fragments carry no outer spaces and
 * must keep their place in the sentence. For a chest, `youGet`, `oneChest` and `toOpen` make "You
 * get 1 simple chest thanks to the magic of Christmas, to be opened in the shop".
 */
import { section } from '../../shared/words/texts';

/**
 * `openedToday` speaks of the day's turn being used up and `openedBefore` of one particular gift,
 * so the two cannot stand in for each other.
 */
export const TovreNoel = section(
  {
    logo: 'Le Noël de Rozider',
    oneADay: 'Ouvre 1 cadeau par jour du 20 au 25 décembre !',
    choose: 'Appuie sur le cadeau que tu souhaites ouvrir aujourd’hui !',
    openedToday: 'Tu as déjà ouvert ton cadeau du jour !',
    openedBefore: 'Ce cadeau a déjà été ouvert !',
    youWin: 'Tu remportes....',
    gift: 'Cadeau',
    opened: 'déjà ouvert',
    opens: 'Ton cadeau s’ouvre…',
  },
  {
    logo: "Rozider's Christmas",
    oneADay: 'Open 1 gift a day from 20 to 25 December!',
    choose: 'Tap the gift that you want to open today!',
    openedToday: 'You have already opened your gift of the day!',
    openedBefore: 'This gift has already been opened!',
    youWin: 'You win...',
    gift: 'Gift',
    opened: 'opened',
    opens: 'Your gift is opening…',
  },
);

/** Around the number of Doro, or with the chest: "hugo récupère 15 Doro grâce à la magie de Noël !" */
export const FallingGifts = section(
  {
    catch: 'Attraper le cadeau',
    chest: 'coffre',
    congrats: '🥳 Félicitations !',
    youGet: 'Tu récupères',
    gets: 'récupère',
    gigs: 'Doro',
    oneChest: '1 coffre simple',
    magic: 'grâce à la magie de Noël !',
    toOpen: 'grâce à la magie de Noël à ouvrir dans la boutique',
    notYet: 'Ton cadeau n’est pas encore arrivé',
    notYetDesc: 'Tu l’as bien attrapé. Réessaie pour le récupérer.',
  },
  {
    catch: 'Catch the gift',
    chest: 'chest',
    congrats: '🥳 Congratulations!',
    youGet: 'You get',
    gets: 'gets',
    gigs: 'Doro',
    oneChest: '1 simple chest',
    magic: 'thanks to the magic of Christmas!',
    toOpen: 'thanks to the magic of Christmas, to be opened in the shop',
    notYet: 'Your gift hasn’t arrived yet',
    notYetDesc: 'You did catch it. Try again to get it.',
  },
);
