import { fetchSoon, later } from '../../shared/open/later';
import type { DataContent } from '../../shared/state/records';
import { fetchOpinionParts } from './OpinionBody';
import { PostedCard } from './PostedCard';

export interface ContentProps {
  item: DataContent;
  /** It heads its own page. */
  fullscreen?: boolean;
  /** A sheet that shows it has its own. */
  noBorder?: boolean;
  /** Questions among questions stand on a ground of their own. */
  backgroundColored?: boolean;
  /** On the author's own profile their picture leads nowhere. */
  onProfile?: boolean;
}

const rareCard = () => import('./RareCard');
const RareCard = later(rareCard);

/** Once the first cards stand, so that the rare ones are there when they come into sight. */
export const fetchRareCards = () => Promise.all([fetchSoon(rareCard), fetchOpinionParts()]);

/** One content of any kind, as it stands in every list and on its own page. */
export function Content({ item, ...place }: ContentProps) {
  switch (item.typeContent) {
    case 'poll':
    case 'poll_photos':
    case 'opinion':
      return <PostedCard item={item} {...place} />;
    default:
      return <RareCard item={item} {...place} />;
  }
}

export type PlaceOfCard = Omit<ContentProps, 'item'>;
