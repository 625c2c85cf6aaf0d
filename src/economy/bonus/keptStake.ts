import { removeTexts, writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { duringStay } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { id, list, number, numberOrNull, record, text, textOrNull } from '../../shared/net/shapes';

/** `color`: red, green and blue, with commas between them. `gigs`: null where nobody knows what it holds. */
export const Cell = record({ number: id, gigs: numberOrNull, color: text });
export type Cell = Read<typeof Cell>;

export interface Bid {
  stake: number;
  grid: readonly Cell[];
  /** The cell that was pressed: its answer may be lost though it counts, so no other one can be. */
  tried: string | null;
}

const place = 'unsent stake';
const Kept = record({ stake: number, grid: list(Cell), tried: textOrNull });

/**
 * The service tells a stake's grid once. The device keeps it from the moment when it is sent until a cell
 * has been picked, or it is gone otherwise (null).
 */
export function keepStake(bid: Bid | null): void {
  void (bid ? writeTexts({ [place]: JSON.stringify(bid) }) : removeTexts(place));
}

export async function keptStake(): Promise<Bid | null> {
  const bid = Kept(await duringStay(readJSON(place)));
  return bid ? { ...bid, grid: bid.grid.length ? bid.grid : unseen } : null;
}

/** Where the grid's answer was lost: a first row there is in any case, and no cell is known to be better. */
const unseen = ['1', '2', '3', '4'].map((number) => ({ number, gigs: null, color: '0,112,146' }));
