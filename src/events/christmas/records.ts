import type { Read } from '../../shared/net/shapes';
import { flag, list, number, orNull, record, text } from '../../shared/net/shapes';
import { takeRewards } from '../../shared/state/ownRecord';
import { dispatch, getState } from '../../shared/state/store';

export const Gifts = record({
  giftsInfo: record({
    /** From 1 to 5: those that the member has opened. */
    giftsID: list(number),
    canOpenToday: flag,
  }),
});

/** What was in a gift. */
export const Reward = record({
  /** "badge", "premium", "detective", "gigs", "outline_colors"; others are only shown. */
  title: text,
  /** Its name, in whatever language. */
  titleFR: text,
  value: number,
  badgeInfo: orNull(record({ id: text })),
  /** Its place in the catalogue; 0: there is none to add. */
  colorsOutlineID: number,
  colorsOutline: list(text),
});
export type Reward = Read<typeof Reward>;

/** Gives the member everything but the Doro, which the balance has already. */
export function takeReward({ title, badgeInfo, colorsOutlineID: outline }: Reward): void {
  if (title === 'badge' && badgeInfo?.id) {
    takeRewards([{ type: 'badge', value: badgeInfo.id }]);
  } else if (title === 'premium' || title === 'detective') {
    takeRewards([{ type: 'grade', value: title }]);
  } else if (title === 'outline_colors' && outline) {
    const { userColorsOutline: owned } = getState().profileUpdate;
    if (owned.includes(outline)) return;
    dispatch({ type: 'SET_USER_OUTLINE_COLORS', value: [...owned, outline] });
  }
}
