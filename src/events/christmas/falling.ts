import { sharedValue } from '../../shared/basics/sharedValue';
import { perStay } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { byKind, id, kind, number, numberOr, record, text } from '../../shared/net/shapes';

/** `type`: "gigs" for so many Doro, anything else for one simple chest. */
const Gift = { id, type: text, value: number };

/** What the service tells of the gifts that fall at Christmas: one has set off, or somebody has it. */
export const GiftNews = byKind('type', {
  spawn: record({
    type: kind('spawn'),
    /** `position`: how far from the middle it sets off. */
    gift: record({ ...Gift, position: numberOr(100) }),
  }),
  got: record({
    type: kind('got'),
    idUser: id,
    pseudo: text,
    profileImg: text,
    gift: record(Gift),
  }),
});
export type GiftNews = Read<typeof GiftNews>;
export type Caught = Extract<GiftNews, { type: 'got' }>;

/** `winner`: the picture of who has caught it. */
export type FallingGift = Extract<GiftNews, { type: 'spawn' }>['gift'] & { winner: string | null };

/** The one in the air. */
export const fallingGift = perStay(sharedValue<FallingGift | null>(null));

/** By its id, the one that the member has touched: they catch no other, whoever else may say so. */
export const reachedFor = perStay(sharedValue<string | null>(null));
