import { useLayoutEffect } from 'react';
import type { ScreenProps } from '../../app/navigation';
import { mustList, record } from '../../app/net/shapes';
import { DataContent } from '../../app/store/records';
import { useTexts } from '../../app/ui/texts';
import { ContentList, useContentList } from '../../content/ContentList';
import * as texts from './texts';

const Page = record({ lastContents: mustList(DataContent) });

/** The most recent contents of everybody. */
export default function ContentsLast({ navigation }: ScreenProps<'ContentsLast'>) {
  const { title, nothing, nothingDesc } = useTexts(texts.ContentsLast);
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
  const contents = useContentList({
    page: ({ first, offset, shown }) => ({
      path: '/app/contents/lastContents.php',
      fields: {
        limitNbContents: offset,
        toShow: 20,
        indexAlreadyLoaded: first ? '0' : shown.map(({ index }) => index),
      },
      shape: Page,
      bare: true,
    }),
    rows: ({ lastContents }) => lastContents,
  });

  return (
    <ContentList list={contents} threshold={1.5} empty={{ title: nothing, text: nothingDesc }} />
  );
}
