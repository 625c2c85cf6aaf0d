import type { Kind } from '../kinds';
import { kinds } from '../kinds';

/** The day's quiz has colours of its own. */
export const daily: Kind = {
  ...kinds.quizz,
  look: {
    ground: ['rgb(66,83,137)', 'rgb(45,92,16)'],
    plate: 'rgba(14,26,48,.6)',
    ink: 'white',
    accent: 'rgb(44,62,116)',
  },
};
