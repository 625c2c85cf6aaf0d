import { section } from '../../shared/words/texts';

export const Duel = section(
  {
    turnOf: "C'est au tour de",
    theirTurn: '',
    connection: 'Connexion',
    waitingFor: 'On attend le retour de',
    canceled: "La partie est annulée : l'un de vous s'est absenté trop longtemps",
  },
  {
    turnOf: "It's",
    theirTurn: "'s turn",
    connection: 'Connecting',
    waitingFor: 'Waiting for',
    canceled: 'The game is cancelled: one of you was away for too long',
  },
);
