import type { GameLook } from '../frame/GamePlace';

export const look: GameLook = {
  ground: ['rgb(73, 23, 8)', 'rgb(154, 55, 0)'],
  strong: 'white',
  ink: 'rgb(73, 23, 8)',
};
