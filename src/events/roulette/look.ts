import type { Tone } from './rules';

export const night = ['rgb(46,46,92)', 'rgb(20,20,46)'] as const;
export const gold = 'rgb(255,216,77)';
/** On gold. */
export const ink = 'rgb(30,20,50)';

export const tones: Record<Tone, string> = {
  red: 'rgb(206,20,48)',
  black: 'rgb(30,28,40)',
  green: 'rgb(56,137,39)',
};
