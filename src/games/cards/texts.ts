import { section } from '../../shared/words/texts';

export const CardTable = section(
  {
    cards: 'carte|cartes',
    turn: 'joue',
    hand: 'Ta main',
    react: 'Réagir',
  },
  {
    cards: 'card|cards',
    turn: 'playing now',
    hand: 'Your hand',
    react: 'React',
  },
);
