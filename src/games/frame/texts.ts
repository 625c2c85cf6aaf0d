import { section } from '../../shared/words/texts';

export const TimeBar = section({ time: 'Temps restant' }, { time: 'Time left' });
