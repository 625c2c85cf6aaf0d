import type { DataContent } from '../../shared/state/records';
import { CommunityInvitation } from './CommunityInvitation';
import { PostedCard } from './PostedCard';
import { QuestionCard } from './QuestionCard';
import { RepostedComment } from './RepostedComment';
import { SuggestedMembers } from './SuggestedMembers';
import { Tip } from './Tip';
import { TrendingTags } from './TrendingTags';

export interface ContentProps {
  item: DataContent;
  /** It heads its own page. */
  fullscreen?: boolean;
  /** Search results have none. */
  noBorder?: boolean;
  /** Questions among questions stand on a ground of their own. */
  backgroundColored?: boolean;
  /** On the author's own profile their picture leads nowhere. */
  onProfile?: boolean;
}

/** One content of any kind, as it stands in every list and on its own page. */
export function Content({ item, ...place }: ContentProps) {
  switch (item.typeContent) {
    case 'poll':
    case 'poll_photos':
    case 'opinion':
      return <PostedCard item={item} {...place} />;
    case 'question_received':
      return <QuestionCard item={item} {...place} />;
    case 'comment_repost':
      return <RepostedComment item={item} {...place} />;
    case 'trick':
      return <Tip item={item} />;
    case 'group':
    case 'blindtest':
    case 'quizz':
      return <CommunityInvitation item={item} />;
    case 'userSuggest':
      return <SuggestedMembers item={item} />;
    case 'hashtagsTrends':
      return <TrendingTags item={item} />;
  }
}

export type PlaceOfCard = Omit<ContentProps, 'item'>;
