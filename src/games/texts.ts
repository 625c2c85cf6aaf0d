import { section } from '../shared/words/texts';

/** Between the name of who invites and the game's. */
export const Invited = section({ invitesYou: " t'invite au " }, { invitesYou: ' invites you to ' });

export const TovreGame = section(
  {
    bet: 'Miser',
    rooms: "Des parties t'attendent",
    join: 'Rejoins une partie en cours',
    go: 'Go',
    game: 'partie',
    createdCommunity: 'Créés par la communauté',
    games: 'Jeux',
    eventCurrent: 'En ce moment',
    startIn: 'Commence dans',
    starts: 'Commence',
    current: 'En cours',
    special: 'Édition spéciale',
    registerOpen: 'Inscriptions ouvertes',
    photosOpen: 'Participation ouverte',
    votesOpen: 'Votes ouvert',
    register: 'Inscriptions',
    firstRound: 'Premier tour',
    finale: 'Finale',
    nextRoundIn: 'Prochain tour dans',
  },
  {
    bet: 'Bet',
    rooms: 'Players are waiting for you',
    join: 'Join one of their games',
    go: 'Go',
    game: 'game',
    createdCommunity: 'Made by the community',
    games: 'Games',
    eventCurrent: 'Happening now',
    startIn: 'Starts in',
    starts: 'Starts',
    current: 'On now',
    special: 'Special edition',
    registerOpen: 'Sign-up is open',
    photosOpen: 'Send your photo',
    votesOpen: 'Voting is open',
    register: 'Sign-up',
    firstRound: 'First round',
    finale: 'Final',
    nextRoundIn: 'Next round in',
  },
);
