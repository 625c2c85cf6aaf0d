import { list, record } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { DataContent } from '../../shared/state/records';
import { useTexts } from '../../shared/words/texts';
import { ContentList, useContentList } from '../ContentList';
import { WindowContent } from './texts';

const Suggestions = record({ dataContents: list(DataContent) });

/** What members also look at who liked this content. */
export function Suggested({ content }: { content: DataContent }) {
  const texts = useTexts(WindowContent);
  const index = 'index' in content ? content.index : '';
  const contents = useContentList({
    page: ({ shown, replaced }) => ({
      path: '/app/contents/polls/pollsExploreShow.php',
      fields: {
        typeContent: content.typeContent,
        idContent: content.id,
        getMoreContents: 1,
        type: 'exploreFromContent',
        indexAlreadyLoaded: [
          index,
          ...[...shown, ...replaced].map((each) => ('index' in each ? each.index : '')),
        ],
        contentsIDAlreadyLoaded: [[content.id]],
      },
      shape: Suggestions,
      bare: true,
    }),
    rows: (data) => data.dataContents,
  });
  const explore = { label: texts.explore, onPress: () => pushScreen('PollsExplore') };

  return (
    <ContentList
      list={contents}
      empty={{ icon: 'compass-rose', title: texts.noContents, action: explore }}
    />
  );
}
