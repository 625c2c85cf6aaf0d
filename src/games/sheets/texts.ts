import { section } from '../../shared/words/texts';

export const PlayGames = section(
  {
    playWithFriend: 'Jouer avec',
    currentParties: 'Parties en cours',
    noParties: 'Aucune partie en cours pour le moment',
    players: 'joueur|joueurs',
    watch: 'Regarder',
  },
  {
    playWithFriend: 'Play with',
    currentParties: 'Games being played',
    noParties: 'Nobody is playing right now',
    players: 'player|players',
    watch: 'Watch',
  },
);
