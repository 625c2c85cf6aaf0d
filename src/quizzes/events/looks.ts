import type { Kind } from '../kinds';
import { kinds } from '../kinds';

export const evening: Kind = {
  ...kinds.blindtest,
  look: { ...kinds.quizz.look, ground: ['rgb(255,192,113)', 'rgb(255,97,109)'] },
};

export const weekly: Kind = {
  ...kinds.quizz,
  look: {
    ground: ['rgb(20,78,80)', 'rgb(26,34,60)'],
    plate: 'rgba(6,20,34,.6)',
    ink: 'white',
    accent: 'rgb(16,74,78)',
  },
};
