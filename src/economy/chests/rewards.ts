import type { Read } from '../../shared/net/shapes';
import { list, number, orNull, record, text, textOrNull } from '../../shared/net/shapes';
import { takeRewards } from '../../shared/state/ownRecord';
import { dispatch } from '../../shared/state/store';

const Ware = orNull(record({ icon: text, rarity: number }));

/** What was in a chest, with all that is needed to show it. */
export const RewardShown = record({
  type: text,
  value: textOrNull,
  /** Its name, in whatever language. */
  titleFR: text,
  badgeInfo: Ware,
  hatInfos: Ware,
  colorNameInfos: orNull(record({ color: text })),
  outlineInfos: orNull(record({ id: number })),
  /** Colours for contents. */
  values: list(record({ id: textOrNull, value: text })),
});
export type RewardShown = Read<typeof RewardShown>;

/** How many Doro are among them. */
export const gigsAmong = (rewards: readonly RewardShown[]) =>
  rewards
    .filter(({ type }) => type === 'gigs')
    .reduce((sum, { value }) => sum + (Math.trunc(Number(value)) || 0), 0);

/** Gives the member everything but the Doro, which the balance has already. */
export function takeContents(rewards: readonly RewardShown[]): void {
  takeRewards(rewards.filter(({ type }) => type !== 'gigs'));
  for (const { id, value } of rewards.flatMap(({ values }) => values)) {
    if (!id) continue;
    const color = { id, color: Number(id), value, number: 1 };
    dispatch({ type: 'ADD_COLOR_USER_CONTENT', value: color });
  }
}
