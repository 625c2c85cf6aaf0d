import type { Call } from '../feature';
import { today } from '../time';
import { perWorld } from '../world/perWorld';

interface Cell {
  number: number;
  gigs: number;
  color: string;
}

interface Bid {
  day: number;
  stake: number;
  /** null once a cell has been picked. */
  grid: Cell[] | null;
}

export const bids = perWorld(() => new Map<number, Bid>());

export const openBid = ({ member, world }: Call) => {
  const bid = bids(world).get(member.id);
  return bid?.grid ? bid : undefined;
};

/** Once a day; a stake that waits for its cell is still on. */
export const mayBid = (call: Call): boolean =>
  Boolean(openBid(call)) || bids(call.world).get(call.member.id)?.day !== today();
