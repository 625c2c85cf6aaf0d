import type { DataContent } from '../../shared/state/records';
import { CommunityInvitation } from './CommunityInvitation';
import type { PlaceOfCard } from './Content';
import { QuestionCard } from './QuestionCard';
import { RepostedComment } from './RepostedComment';
import { SuggestedMembers } from './SuggestedMembers';
import { Tip } from './Tip';
import { TrendingTags } from './TrendingTags';

/** What stands now and then between what members publish. Its code comes after the first cards. */
export default function RareCard({ item, ...place }: { item: DataContent } & PlaceOfCard) {
  switch (item.typeContent) {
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
    default:
      return null;
  }
}
