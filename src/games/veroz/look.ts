import type { GameLook } from '../frame/GamePlace';

export const look: GameLook = {
  ground: ['rgb(1, 114, 105)', 'rgb(4, 60, 55)'],
  strong: 'white',
  ink: 'rgb(0, 76, 70)',
};
