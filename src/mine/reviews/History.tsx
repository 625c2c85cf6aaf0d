/*
 * Shows a review as it reads now and, below it, its earlier versions, fetched when the sheet
 * opens.
 */
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { list, record } from '../../shared/net/shapes';
import type { SheetProps } from '../../shared/open/names';
import { authorForService } from '../../shared/state/records';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { useTexts } from '../../shared/words/texts';
import { Review } from './records';
import { ReviewRow } from './ReviewRow';
import * as texts from './texts';

/**
 * Earlier versions have the same shape as a current review, which lets ReviewRow draw both.
 */
const Earlier = record({ dataReviews: list(Review) });

/** How a review read before it was changed. */
export default function History({ review, about }: SheetProps<'modalShowHistoryProfileReview'>) {
  const words = useTexts(texts.ProfileReview);
  const earlier = useLoaded({
    path: '/app/users/profileReviewShow.php',
    fields: {
      action: 'showReviewHistory',
      idReview: review.id,
      idUserReview: authorForService(review),
      idElseUser: about,
    },
    shape: Earlier,
  });
  // The current review stands outside Loaded, so it is there while the earlier ones are still
  // being fetched. isEarlier tells the rows apart.
  return (
    <SheetPanel title={words.history} text={words.history2}>
      <ReviewRow review={review} />
      <Loaded of={earlier}>
        {({ dataReviews }) =>
          dataReviews.map((each) => <ReviewRow key={each.id} review={each} isEarlier />)
        }
      </Loaded>
    </SheetPanel>
  );
}
