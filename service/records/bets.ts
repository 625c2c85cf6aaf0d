import type { Call } from '../feature';
import { perWorld } from '../world/perWorld';
import { anyOf } from '../world/random';
import type { World } from '../world/world';

interface Stake {
  side: number;
  gigs: number;
}

interface Bet {
  /** As long as it was to run when it was last looked at, in seconds. */
  lasts: number;
  endsAt: number;
  rating: number;
  stakes: Map<number, Stake>;
  /** Whose bets the others have heard of. */
  told: Set<number>;
}

interface Bets {
  open: Bet | null;
  /** The last one, and what has come up. */
  closed: (Bet & { side: number }) | null;
}

const bets = perWorld<Bets>(() => ({ open: null, closed: null }));

/** People of the sample world who always bet. */
const REGULARS = 12;
/** So long everybody can see what has come up, until the next one opens. */
const PAUSE = 30_000;

export function openBet(world: World): Bet | null {
  const own = bets(world);
  const lasts = world.switches.events.rezizido;
  // Whoever turns the switch while a bet runs gives it so much time from then on.
  if (own.open && lasts !== own.open.lasts) {
    Object.assign(own.open, { lasts, endsAt: Date.now() + lasts * 1000 });
  }
  if (own.open && Date.now() >= own.open.endsAt) {
    own.closed = { ...own.open, side: settle(world, own.open) };
    own.open = null;
  }
  if (own.closed && Date.now() > own.closed.endsAt + PAUSE) own.closed = null;
  if (!own.open && !own.closed && lasts) {
    own.open = {
      lasts,
      endsAt: Date.now() + lasts * 1000,
      rating: anyOf([1.3, 1.5, 1.8, 2])!,
      stakes: new Map(),
      told: new Set(),
    };
  }
  return own.open;
}

/** Draws, and pays each winner once. */
function settle(world: World, { stakes, rating }: Bet): number {
  const side = world.switches.drawn ?? anyOf([1, 2])!;
  for (const [id, stake] of stakes) {
    if (stake.side === side) world.person(id).gigs += Math.floor(stake.gigs * rating + 1e-9);
  }
  return side;
}

/** For what the app asks now and then. */
export function betNews({ member, world }: Pick<Call, 'member' | 'world'>) {
  const open = openBet(world);
  const bet = open ?? bets(world).closed;
  if (!bet) return { isOpenedRezizido: 0 };
  const own = bet.stakes.get(member.id);
  return {
    isOpenedRezizido: Number(open !== null),
    rezizidoInfos: {
      remainTime: Math.max(0, Math.ceil((bet.endsAt - Date.now()) / 1000)),
      participants: String(REGULARS + bet.stakes.size),
      rating: bet.rating,
      side: 'side' in bet ? bet.side : undefined,
    },
    choosedBet: own?.side ?? 0,
    betValue: own?.gigs ?? 0,
  };
}
