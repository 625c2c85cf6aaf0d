import type { GameLook } from '../frame/GamePlace';

export const look = {
  ground: ['rgb(255, 173, 1)', 'rgb(140, 0, 2)'],
  strong: 'rgb(255,216,77)',
  ink: 'rgb(92,16,0)',
  pill: 'rgba(92,16,0,.55)',
  rulesGround: ['rgb(176, 62, 2)', 'rgb(110, 0, 2)'],
} as const satisfies GameLook;
