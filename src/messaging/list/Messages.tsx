import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PagedList } from '../../shared/lists/PagedList';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import { Discover } from './discover/Discover';
import { Cards } from './rows/Cards';
import { ConversationRow } from './rows/ConversationRow';
import { SwipeButton } from './SwipeButton';
import * as texts from './texts';
import { Header } from './top/Header';
import { LastOnline } from './top/LastOnline';
import { Notice } from './top/Notice';
import { useConversations } from './useConversations';

/** The third tab: the member's conversations, and people to begin new ones with. */
export default function Messages() {
  const words = useTexts(texts.Messages);
  const { dawn } = useColors();
  const { top } = useSafeAreaInsets();
  const conversations = useConversations();
  const [page, setPage] = useState(0);

  // Who has no conversation yet is shown to people, once; back from their first one, they find it here.
  const isFocused = useIsFocused();
  const [led, setLed] = useState<'not yet' | 'there' | 'back'>('not yet');
  const count = conversations.status === 'ready' ? conversations.rows.length : null;
  if (led === 'not yet' && count === 0) {
    setLed('there');
    setPage(1);
  } else if (led === 'there' && count && !isFocused) {
    setLed('back');
    setPage(0);
  }

  return (
    <View style={[styles.fill, { paddingTop: top }]}>
      <Gradient colors={[dawn, 'transparent']} style={styles.dawn} />
      <Header />
      <LastOnline />
      <Notice />
      <PageTabs
        tabs={[{ title: 'Messages' }, { title: words.discover }]}
        page={page}
        onChange={setPage}
      />
      <Pager page={page} onChange={setPage}>
        <PagedList
          list={conversations}
          // Whoever has been blocked reads it there, and can still report what was written, or delete it.
          everybody
          keyOf={(conversation) => conversation.idElseUser}
          header={<Cards />}
          empty={{
            icon: 'message-outline',
            sticker: '🥶',
            title: words.empty,
            text: words.emptyDesc,
            action: { label: words.newMsg, icon: 'message-plus', onPress: () => setPage(1) },
          }}
        >
          {(conversation) => <ConversationRow conversation={conversation} />}
        </PagedList>
        <Discover />
      </Pager>
      {/* It would lie over the button of an empty page. */}
      {(page === 1 || count !== 0) && <SwipeButton />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dawn: { position: 'absolute', top: 0, left: 0, right: 0, height: 220 },
});
