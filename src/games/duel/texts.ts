import { section } from '../../shared/words/texts';

export const Duel = section(
  {
    turnOf: "C'est au tour de",
    connection: 'Connexion',
    reconnecting: 'Reconnexion en cours...',
    waitingFor: 'On attend le retour de',
    seconds: 'secondes',
  },
  {
    turnOf: "It's the turn of",
    connection: 'Connecting',
    reconnecting: 'Reconnecting...',
    waitingFor: 'Waiting for',
    seconds: 'seconds',
  },
);
