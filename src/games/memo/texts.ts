import { section } from '../../shared/words/texts';

export const Memo = section(
  {
    welcome: 'Regarde les couleurs s’allumer, puis refais la suite sans te tromper !',
    round: 'Manche',
    watch: 'Regarde bien…',
    repeat: 'À toi !',
    done: 'Bravo, attends les autres',
    out: 'Tu es hors jeu',
    isOut: 'éliminé',
    hasDone: 'a réussi',
    isPlaying: 'joue encore',
    yellow: 'Jaune',
    blue: 'Bleu',
    red: 'Rouge',
    green: 'Vert',
  },
  {
    welcome: 'Watch the colours light up, then repeat them without a mistake!',
    round: 'Round',
    watch: 'Watch closely…',
    repeat: 'Your turn!',
    done: 'Well done, wait for the others',
    out: 'You are out',
    isOut: 'is out',
    hasDone: 'made it',
    isPlaying: 'still playing',
    yellow: 'Yellow',
    blue: 'Blue',
    red: 'Red',
    green: 'Green',
  },
);
