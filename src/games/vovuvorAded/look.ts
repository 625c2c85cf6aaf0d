import type { GameLook } from '../frame/GamePlace';

export const look = {
  ground: ['rgb(233, 185, 82)', 'rgb(190, 126, 34)', 'rgb(112, 64, 8)'],
  strong: 'white',
  ink: 'rgb(92,54,4)',
  pill: 'rgba(92,54,4,.55)',
  rulesGround: ['rgb(160, 100, 22)', 'rgb(112, 64, 8)'],
} as const satisfies GameLook;

/** The vehicles by their type: their strength is what they cost. */
export const vehicles = {
  1: { strong: 1, picture: 'Tovregame/vovuvor_aded/car1' },
  2: { strong: 2, picture: 'Tovregame/vovuvor_aded/car2' },
  3: { strong: 4, picture: 'Tovregame/vovuvor_aded/car4' },
  4: { strong: 6, picture: 'Tovregame/vovuvor_aded/car6' },
  5: { strong: 8, picture: 'Tovregame/vovuvor_aded/car8' },
  6: { strong: 10, picture: 'Tovregame/vovuvor_aded/car10' },
} as const;
export type VehicleType = keyof typeof vehicles;
export const vehicleTypes = [1, 2, 3, 4, 5, 6] as const satisfies VehicleType[];
