import type { GameLook } from '../frame/GamePlace';

export const look: GameLook = {
  ground: ['rgb(28, 58, 111)', 'rgb(0, 135, 193)'],
  strong: 'white',
  ink: 'rgb(24, 52, 104)',
};
