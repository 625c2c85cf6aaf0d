import { section } from '../../shared/words/texts';

export const GameChat = section(
  { chat: 'Discussion', message: 'Ton message…' },
  { chat: 'Chat', message: 'Your message…' },
);

export const TimeBar = section({ time: 'Temps restant' }, { time: 'Time left' });
