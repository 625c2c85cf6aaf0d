import type { GameLook } from '../frame/GamePlace';

export const look: GameLook = {
  ground: ['rgb(16, 27, 39)', 'rgb(16, 27, 39)'],
  strong: 'white',
  ink: 'rgb(16, 27, 39)',
};
