import { section } from '../words/texts';

export const Trading = section(
  {
    getGigs: 'Obtenir des Doro',
    lack: 'Il te manque',
    nothingSpent: 'Pas de réponse : aucun Doro n’a été dépensé',
    lookFirst: 'Pas de réponse... Regarde si c’est fait avant de réessayer',
    paidTwice: 'Ta connexion s’est coupée : le service l’a compté deux fois',
    priceChanged: 'Le prix a changé',
    newPrice: 'C’est maintenant',
    payNewPrice: 'Continuer pour',
  },
  {
    getGigs: 'Get Doro',
    lack: 'You still need',
    nothingSpent: 'No answer: no Doro were spent',
    lookFirst: 'No answer... See whether it is done before you try again',
    paidTwice: 'Your connection broke: the service has counted it twice',
    priceChanged: 'The price has changed',
    newPrice: 'It is now',
    payNewPrice: 'Continue for',
  },
);
