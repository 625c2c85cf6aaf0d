/*
 * Gives an outline its rarity, with the name, colour and price that go with it.
 */
import type { OutlineColor } from '../../shared/state/records';
import { isMoving } from '../OutlineSample';
import type { Outlines } from './texts';

/** The staff's own: never sold. */
export const staffOutline = 47;

interface Rarity {
  name: keyof (typeof Outlines)['FR'];
  color: string;
  /** In Doro. */
  price: number;
}

const rarities: Record<number, Rarity> = {
  1: { name: 'common', color: 'rgb(58,140,132)', price: 2500 },
  2: { name: 'rare', color: 'rgb(0,110,170)', price: 4000 },
  3: { name: 'legendary', color: 'rgb(190,120,0)', price: 7500 },
};
const mythical: Rarity = { name: 'legendary2', color: 'rgb(170,60,200)', price: 10_000 };

export function rarityOf(outline: OutlineColor): Rarity {
  // Moving outlines skip the table: rarity 2 costs 4000 when still, 10000 when moving. A rarity
  // outside the table is mythical too.
  return (isMoving(outline) ? undefined : rarities[outline.rarity]) ?? mythical;
}
