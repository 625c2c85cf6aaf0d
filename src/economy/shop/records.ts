import { signal } from '../../shared/basics/signal';
import type { Read } from '../../shared/net/shapes';
import { flag, id, list, mustList, number, orNull, record, text } from '../../shared/net/shapes';
import { toldBalance, toldNewToShop } from '../../shared/state/balance';
import { HeldChests } from '../../shared/state/member';
import { BadgeInfo } from '../../shared/state/records';

export const Shop = record({
  userGigs: toldBalance,
  gigsColorsDay: mustList(record({ id, value: id })),
  /** In percent; 0: none. */
  promoColor1: number,
  promoColor2: number,
  promoColor3: number,
  outlineColorID: orNull(record({ id: number, rarity: number })),
  badge: orNull(BadgeInfo),
  hat: orNull(BadgeInfo),
  userPackOpinionEmojis: list(text),
  userSuccess: list(text),
  userChest: orNull(HeldChests),
  /** The member hasn't bid yet today. */
  userBid: flag,
  isUserFirstVisit: toldNewToShop,
});
export type Shop = Read<typeof Shop>;

/** What the shop shows has changed under another screen. */
export const shopOutdated = signal();
