import { section } from '../../shared/words/texts';

export const SecondsLeft = section({ time: 'Temps restant' }, { time: 'Time left' });
