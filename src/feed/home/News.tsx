import { useToldNews } from '../../shared/state/told';
import { followOffer, ToldOffer } from './banners/offer';
import { EventFlags, followEvents } from './over/events';

/** Hears for the feeds what is on today. */
export default function News() {
  useToldNews(ToldOffer, followOffer);
  useToldNews(EventFlags, followEvents);
  return null;
}
