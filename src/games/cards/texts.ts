import { section } from '../../shared/words/texts';

export const CardTable = section(
  {
    cards: 'carte|cartes',
    turn: 'joue',
    away: 'connexion perdue',
    hand: 'Ta main',
    pile: 'Dernière carte',
  },
  {
    cards: 'card|cards',
    turn: 'playing now',
    away: 'connection lost',
    hand: 'Your hand',
    pile: 'Last card',
  },
);
