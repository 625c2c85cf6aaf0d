import type { Read } from '../../shared/net/shapes';
import {
  changed,
  flag,
  id,
  list,
  nameText,
  number,
  record,
  text,
  textOrNull,
} from '../../shared/net/shapes';
import { orAnonymous } from '../../shared/state/records';

const fields = record({
  id,
  id_user: text,
  anonymous: flag,
  profile_img: text,
  nom: nameText,
  name_color: textOrNull,
  pseudo: text,
  /** Its age, as it is shown. */
  date: text,
  /** From 1 to 10. */
  note: number,
  comment: text,
  /** How often it was changed. */
  edited: number,
});
/** What a member thinks of another one's ways here. */
export const Review = orAnonymous(fields);
export type Review = Read<typeof Review>;

const Reviewed = record({
  pseudo: text,
  profile_img: text,
  nbReview: number,
  avgReview: number,
  /** By this member. */
  isAlreadyNoted: flag,
});
export type Reviewed = Read<typeof Reviewed>;

/** A member with all that others think of them. */
export const Reviews = changed(
  record({ userInfos: Reviewed, dataReviews: list(Review) }),
  ({ userInfos, dataReviews }) => ({ member: userInfos, reviews: dataReviews }),
);
export type Reviews = Read<typeof Reviews>;

export const reviewsOf = (idElseUser: string) => ({
  path: '/app/users/profileReviewShow.php',
  fields: { action: 'showReviews', idElseUser },
  shape: Reviews,
});

/** With one that was just written, or changed. `sums` come from the service; a change tells no number. */
export function withReview(
  { member, reviews }: Reviews,
  review: Review,
  { avgReview, nbReview }: Pick<Reviewed, 'avgReview' | 'nbReview'>,
): Reviews {
  const isNew = !reviews.some(({ id }) => id === review.id);
  return {
    member: {
      ...member,
      avgReview,
      nbReview: isNew ? nbReview : member.nbReview,
      isAlreadyNoted: true,
    },
    reviews: isNew
      ? [review, ...reviews]
      : reviews.map((each) => (each.id === review.id ? review : each)),
  };
}

export type Band = 'low' | 'middle' | 'high';

export function bandOf(note: number): Band {
  return note < 4 ? 'low' : note < 7 ? 'middle' : 'high';
}
