import type { GameLook } from '../frame/GamePlace';

export const look: GameLook = {
  ground: ['rgb(196, 59, 155)', 'rgb(70, 83, 153)'],
  strong: 'white',
  ink: 'rgb(62, 40, 104)',
};
