import type { Colors } from './theme';

/** How much lighter one of the two must be, for those who see little too. */
const enough = 4.5;

const known = new Map<string, string>();

/**
 * The colour nearest to this one that can be read on that ground, or bears words in that colour:
 * members, hashtags and catalogues bring colours that were chosen for how they look.
 */
export function legible(color: string, on = 'white'): string {
  const key = `${color} ${on}`;
  let found = known.get(key);
  if (found === undefined) known.set(key, (found = moved(color, on)));
  return found;
}

function moved(color: string, on: string): string {
  const from = partsOf(color);
  const other = partsOf(on);
  if (!from || !other) return color;
  const light = lightOf(other);
  const end = light > 0.18 ? 0 : 255;
  for (let way = 0; way <= 1; way += 0.01) {
    const parts = from.map((part) => Math.round(part + (end - part) * way));
    const [low, high] = [light, lightOf(parts)].sort((one, two) => one - two) as [number, number];
    if ((high + 0.05) / (low + 0.05) >= enough) return way ? `rgb(${parts.join(',')})` : color;
  }
  return color;
}

/** Red, green and blue; null for what is written otherwise. */
function partsOf(color: string): number[] | null {
  if (color === 'white') return [255, 255, 255];
  const hex = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(color)?.[1];
  if (hex) {
    const long = hex.length === 3 ? hex.replace(/./g, '$&$&') : hex;
    return [0, 2, 4].map((place) => parseInt(long.slice(place, place + 2), 16));
  }
  const parts = /^rgb\((\d+), ?(\d+), ?(\d+)\)$/.exec(color);
  return parts && parts.slice(1).map(Number);
}

/** As the eye weighs it, from 0 to 1. */
function lightOf(parts: number[]): number {
  const [red, green, blue] = parts.map((part) => {
    const share = part / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Of a member's name: in the colour that they chose, or the theme's. */
export const nameInk = (chosen: string | null, colors: Colors): string =>
  chosen ? legible(chosen, colors.backgroundColor) : colors.secondTextColor;
