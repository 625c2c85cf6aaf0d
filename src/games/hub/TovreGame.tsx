import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useSignal } from '../../shared/basics/signal';
import { PullToRefresh } from '../../shared/lists/PullToRefresh';
import { pushScreen } from '../../shared/open/navigation';
import { newsMissed, tabPressedAgain } from '../../shared/state/signals';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { followPending } from '../invitations/pending';
import * as texts from '../texts';
import { Hub } from './events';
import { Carousel } from './Carousel';
import { GameTiles } from './GameTiles';
import { Running } from './Running';
import { WaitingPlayers } from './WaitingPlayers';

/** The fourth tab: what goes on, what comes, and every game. */
export default function TovreGame() {
  const words = useTexts(texts.TovreGame);
  const { dawn } = useColors();
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const page = useRef<ScrollView>(null);
  const [pulled, setPulled] = useState(false);
  const hub = useLoaded({
    path: '/app/games/tovregameShow.php',
    fields: { showMainPage: 1 },
    shape: Hub,
    bare: 'always',
    onLoaded: followPending,
  });
  useReturns(hub.refresh);
  useSignal(newsMissed, hub.renew);
  useSignal(tabPressedAgain, (tab) => {
    if (tab === 'TovreGame') page.current?.scrollTo({ y: 0 });
  });
  if (pulled && !hub.refreshing) setPulled(false);

  return (
    <View style={[styles.fill, { paddingTop: top }]}>
      <Gradient colors={[dawn, 'transparent']} style={styles.dawn} />
      <View style={styles.bar}>
        <Text size="screen" role="heading" style={styles.fill}>
          {words.games}
        </Text>
        {hub.data?.userBid && (
          <Motion motion="rise">
            <Squeeze
              accessibilityLabel={words.bet}
              onPress={() => pushScreen('Doro', { launchBet: 1 })}
              hitSlop={2}
            >
              <Gradient
                colors={['rgb(46,134,222)', 'rgb(28,112,200)']}
                angle={90}
                style={styles.bet}
              >
                <Picture name="gigs" size={26} />
                <Text size="name" style={styles.white}>
                  {words.bet}
                </Text>
              </Gradient>
            </Squeeze>
          </Motion>
        )}
      </View>
      <WaitingPlayers />
      <PullToRefresh
        refreshing={pulled}
        onRefresh={() => {
          setPulled(true);
          hub.refresh();
        }}
      >
        {(refreshControl) => (
          <ScrollView
            ref={page}
            refreshControl={refreshControl}
            contentContainerStyle={styles.page}
          >
            <Carousel hub={hub} />
            <GameTiles />
          </ScrollView>
        )}
      </PullToRefresh>
      <Running coming={hub.data?.listEvents ?? []} low={height < 740} />
    </View>
  );
}

/** Asks anew a moment after the member has come back to the tab. */
function useReturns(refresh: () => void) {
  const isFocused = useIsFocused();
  const isFirst = useRef(true);
  const ask = useEffectEvent(refresh);
  useEffect(() => {
    if (!isFocused) return;
    if (isFirst.current) {
      isFirst.current = false;
      return;
    }
    const wait = setTimeout(ask, 1000);
    return () => clearTimeout(wait);
  }, [isFocused]);
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dawn: { position: 'absolute', top: 0, left: 0, right: 0, height: 220 },
  bar: { flexDirection: 'row', alignItems: 'center', height: 52, paddingLeft: 16 },
  bet: {
    ...inRow(7),
    height: 40,
    paddingLeft: 8,
    paddingRight: 16,
    borderTopLeftRadius: 20,
    borderBottomLeftRadius: 20,
  },
  white: { color: 'white' },
  page: { paddingHorizontal: 8, paddingBottom: 24 },
});
