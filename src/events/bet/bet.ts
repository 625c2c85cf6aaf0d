import { sharedValue } from '../../shared/basics/sharedValue';
import { perStay } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { flag, number, numberOr, orNull, record } from '../../shared/net/shapes';

/** 1 heads, 2 tails; 0 neither yet. */
export type Side = 0 | 1 | 2;

/** The heads-or-tails bet that runs. */
export interface Bet {
  /** On this device's clock, in milliseconds. */
  endsAt: number;
  participants: number;
  /** What a stake is multiplied by. */
  rating: number;
  /** The member's own bet. */
  side: Side;
  stake: number;
  phase: 'open' | 'drawing' | 'drawn' | 'told';
  result: BetResult | null;
  /** The service didn't tell what has come up. */
  isLost: boolean;
}

/** `won`: what the member gets, in Doro. */
export const BetResult = record({ side: number, won: number });
export type BetResult = Read<typeof BetResult>;

/** Both feeds show it. */
export const openBet = perStay(sharedValue<Bet | null>(null));

/** Does nothing once it is over. */
export function changeBet(change: (now: Bet) => Partial<Bet>): void {
  const now = openBet.get();
  if (now) openBet.set({ ...now, ...change(now) });
}

/** What the service tells of it now and then. */
export const BetNews = record({
  isOpenedRezizido: flag,
  rezizidoInfos: orNull(record({ remainTime: number, participants: number, rating: numberOr(1) })),
  choosedBet: number,
  betValue: number,
});
export type BetNews = Read<typeof BetNews>;

/** One that is shown already goes on by itself. */
export function followBet(news: BetNews): void {
  const { isOpenedRezizido: isOpen, rezizidoInfos: infos, choosedBet, betValue } = news;
  if (!isOpen || !infos || openBet.get()) return;
  const { remainTime, ...rest } = infos;
  openBet.set({
    ...rest,
    // A second more, so that the service has drawn by then.
    endsAt: Date.now() + (remainTime + 1) * 1000,
    side: choosedBet === 1 || choosedBet === 2 ? choosedBet : 0,
    stake: betValue,
    phase: 'open',
    result: null,
    isLost: false,
  });
}

/** What a stake brings when its side comes up. */
export const gainOf = (stake: number, rating: number) => Math.floor(stake * rating + 1e-9);
