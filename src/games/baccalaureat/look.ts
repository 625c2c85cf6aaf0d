import type { GameLook } from '../frame/GamePlace';

export const look: GameLook = {
  ground: ['rgb(164, 20, 70)', 'rgb(84, 6, 42)'],
  strong: 'rgb(255,216,77)',
  ink: 'rgb(84, 6, 42)',
};
