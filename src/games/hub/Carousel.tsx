import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import type { LoadedState } from '../../shared/ask/useLoaded';
import { pushScreen } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { Announced } from '../../shared/ui/Announced';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Moving } from '../../shared/ui/Moving';
import { Orbs } from '../../shared/ui/Orbs';
import { Pager } from '../../shared/ui/Pager';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { textShadow } from '../../shared/ui/textShadow';
import { useTexts } from '../../shared/words/texts';
import { TovreGame } from '../texts';
import { ContestCard } from './ContestCard';
import type { ComingEvent, Hub } from './events';
import { comingEvents, events } from './events';

/** How long each event is shown before the next one comes. */
const stay = 4500;

/** The coming events, one after the other. */
export function Carousel({ hub }: { hub: LoadedState<Hub> }) {
  const { unableToShow, retry } = useTexts(Main);
  const { active } = useColors();
  const flags = useStore((state) => state.mainReducer);
  const [page, turnTo] = useState(0);
  const isFocused = useIsFocused();
  const coming = hub.data ? comingEvents(hub.data.listEvents, flags) : [];
  const { length } = coming;
  if (length && page >= length) turnTo(0);

  useEffect(() => {
    if (!isFocused || length < 2) return;
    const next = setTimeout(() => turnTo((page + 1) % length), stay);
    return () => clearTimeout(next);
  }, [isFocused, length, page]);

  if (!hub.data) {
    return (
      <View style={styles.room}>
        {hub.status === 'failed' ? (
          <Announced role="alert" style={styles.failed}>
            <Text color="quiet">{hub.error || unableToShow}</Text>
            <Button small kind="second" icon="refresh" label={retry} onPress={hub.refresh} />
          </Announced>
        ) : (
          <Skeleton>
            <Bone height={125} radius={15} />
          </Skeleton>
        )}
      </View>
    );
  }
  return (
    <View style={styles.room}>
      <View style={styles.cards}>
        <Pager page={page} onChange={turnTo}>
          {coming.map((event) =>
            event.type === 'davovidir' ? (
              <ContestCard key={event.id} contest={hub.data!.davovidirInfos} />
            ) : (
              <EventCard key={event.id} event={event} />
            ),
          )}
        </Pager>
      </View>
      <View aria-hidden style={styles.dots}>
        {coming.map(({ id }, place) => (
          <Moving
            key={id}
            over={150}
            style={[styles.dot, { backgroundColor: active, opacity: place === page ? 1 : 0.3 }]}
          />
        ))}
      </View>
    </View>
  );
}

function EventCard({ event: { type, nom, remain, remainTime } }: { event: ComingEvent }) {
  const { startIn, starts } = useTexts(TovreGame);
  const look = events[type];
  if (!look) return null;
  const isInOwnWords = type === 'vuzidirizo' && remainTime !== '-1';
  const start = isInOwnWords ? `${starts} ${remainTime}` : `${startIn} ${remain}`;
  return (
    <Squeeze
      accessibilityLabel={`${nom}, ${start}`}
      onPress={() => pushScreen(look.screen)}
      style={styles.card}
    >
      <Gradient colors={look.colors} angle={100} style={styles.ground}>
        <Orbs on="banner" />
        <Picture name={look.picture} size={60} />
        <View style={styles.words}>
          <Text size="heading" style={styles.white}>
            {nom}
          </Text>
          <Text size="story" style={styles.white}>
            {start}
          </Text>
        </View>
      </Gradient>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  room: { height: 146 },
  failed: { height: 125, alignItems: 'center', justifyContent: 'center', gap: 10 },
  cards: { height: 125, marginHorizontal: -8 },
  card: { height: 125, marginHorizontal: 8, borderRadius: 15, overflow: 'hidden' },
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  words: { position: 'absolute', left: 14, bottom: 11 },
  white: { color: 'white', ...textShadow(0, 1, 3, 'rgba(0,0,0,.45)') },
  dots: { ...inRow(3), justifyContent: 'center', height: 21 },
  dot: { width: 7, height: 7, borderRadius: 4 },
});
