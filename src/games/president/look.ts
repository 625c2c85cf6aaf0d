import type { GameLook } from '../frame/GamePlace';

export const look = {
  ground: ['rgb(8, 33, 11)', 'rgb(74, 108, 46)', 'rgb(74, 108, 46)', 'rgb(8, 33, 11)'],
  strong: 'rgb(255,216,77)',
  ink: 'rgb(8,33,11)',
} as const satisfies GameLook;
