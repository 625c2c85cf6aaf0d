import type { GameLook } from '../frame/GamePlace';

export const look = {
  ground: ['rgb(0, 104, 72)', 'rgb(0, 104, 72)'],
  strong: 'rgb(255,216,77)',
  ink: 'rgb(0,60,42)',
} as const satisfies GameLook;

/** By the number of a player, or of a team. */
export const colors = [
  { color: 'black', sprite: 'Tovregame/veva/emoji_black' },
  { color: 'blue', sprite: 'Tovregame/veva/emoji_blue' },
  { color: 'rgb(105, 206, 0)', sprite: 'Tovregame/veva/emoji_green' },
  { color: 'orange', sprite: 'Tovregame/veva/emoji_orange' },
  { color: 'rgb(233, 0, 216)', sprite: 'Tovregame/veva/emoji_pink' },
  { color: 'red', sprite: 'Tovregame/veva/emoji_red' },
] as const;
