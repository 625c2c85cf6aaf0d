import { recentsPage } from '../../shared/state/feedPages';
import { useTexts } from '../../shared/words/texts';
import { ContentList, useContentList } from '../../content/ContentList';
import * as texts from './texts';

/** The most recent contents of everybody. */
export default function ContentsLast() {
  const { nothing, nothingDesc } = useTexts(texts.ContentsLast);
  const contents = useContentList({
    page: ({ first, refresh, offset, shown }) =>
      refresh
        ? recentsPage(0, '[]', false)
        : recentsPage(offset, first ? '0' : shown.map(({ index }) => index)),
    rows: ({ lastContents }) => lastContents,
  });

  return (
    <ContentList list={contents} threshold={1.5} empty={{ title: nothing, text: nothingDesc }} />
  );
}
