import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../shared/open/names';
import { openSheet } from '../../shared/open/openSheet';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { Asked } from './Asked';
import { Received } from './Received';
import type { StoryApp } from './StoryPicture';
import { StoryPicture } from './StoryPicture';
import * as texts from './texts';

/** What the member was asked, often by somebody who doesn't say who they are, and what they asked. */
export default function QuestionsReceived({ route }: ScreenProps<'QuestionsReceived'>) {
  const { receivedQuestion, questionAskedTitle } = useTexts(texts.QuestionsReceived);
  const { backgroundColor } = useColors();
  const [page, setPage] = useState(0);
  const [sharedTo, setSharedTo] = useState<StoryApp | null>(null);
  const startsWithSharing = route.params?.openModalShare;

  useEffect(() => {
    if (startsWithSharing) openSheet('modalShareQuestion', { onShare: setSharedTo });
  }, [startsWithSharing]);

  return (
    <View style={styles.fill}>
      {sharedTo && <StoryPicture app={sharedTo} onShared={() => setSharedTo(null)} />}
      <View style={[styles.fill, { backgroundColor }]}>
        <PageTabs
          tabs={[{ title: receivedQuestion }, { title: questionAskedTitle }]}
          page={page}
          onChange={setPage}
        />
        <Pager page={page} onChange={setPage}>
          <Received onShareLink={() => openSheet('modalShareQuestion', { onShare: setSharedTo })} />
          <Asked />
        </Pager>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
