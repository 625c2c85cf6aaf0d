import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from '../../../shared/state/store';
import { Moving } from '../../../shared/ui/Moving';
import { useColors } from '../../../shared/ui/theme';
import { Gradient } from '../../../platform/Gradient';
import { FeedTabs } from './FeedTabs';
import { topBarHeight, useHead } from './measures';
import { StoriesBar } from './StoriesBar';
import type { TopBarProps } from './TopBar';
import { TopBar } from './TopBar';

interface FeedHeadProps extends TopBarProps {
  page: number;
  onPage: (page: number) => void;
  /** The reader has left the top of the feed: the stories slide away, the tabs stay. */
  away: boolean;
}

/** Members whom the service has given this feed keep the stories in sight. */
const pinned = 2;

/** Stands over the feeds: top bar, stories, and the tabs that choose between them. */
export function FeedHead({ page, onPage, away, ...topBar }: FeedHeadProps) {
  const { top, stories, height } = useHead();
  const isPinned = useStore((state) => state.homeReducers.homeStatus === pinned);
  // The first contents are drawn before them; their place is kept.
  const hasTime = useDeferredValue(true, false);
  const shift = away && !isPinned ? stories : 0;

  return (
    <View style={styles.head}>
      <Moving
        over={200}
        style={[
          styles.sliding,
          { height, paddingTop: top + topBarHeight, transform: [{ translateY: -shift }] },
        ]}
      >
        {/* The frame slides up; its ground slides down by as much, and so stands still. */}
        <Moving over={200} style={[styles.ground, { transform: [{ translateY: shift }] }]}>
          <Ground />
        </Moving>
        {stories > 0 && (hasTime ? <StoriesBar /> : <View style={{ height: stories }} />)}
        <FeedTabs page={page} onPage={onPage} />
      </Moving>
      <View style={[styles.top, { paddingTop: top }]}>
        <Ground />
        <TopBar {...topBar} />
      </View>
    </View>
  );
}

function Ground() {
  const { backgroundColor, dawn } = useColors();
  return (
    <View style={[styles.ground, { backgroundColor }]}>
      <Gradient colors={[dawn, 'transparent']} style={styles.dawn} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  sliding: { overflow: 'hidden' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 300 },
  dawn: { height: 220 },
  top: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
});
