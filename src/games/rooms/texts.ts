import { section } from '../../shared/words/texts';

export const TovreGameLobby = section(
  {
    desc: "Ces joueurs cherchent un adversaire : touche une carte pour jouer avec l'un d'eux",
    noGame: "Personne n'attend de partie pour le moment",
  },
  {
    desc: 'These players are looking for an opponent: tap a card to play with one of them',
    noGame: 'Nobody is waiting for a game right now',
  },
);
