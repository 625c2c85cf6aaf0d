import type { ReactElement } from 'react';
import { useEffect, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { GuardedRow } from '../lists/GuardedRow';
import { isMe } from '../net/session';
import { FlatList } from '../ui/FlatList';
import { Motion } from '../ui/Motion';
import { RoundButton } from '../ui/RoundButton';
import { Text } from '../ui/Text';
import { useTexts } from '../words/texts';
import { Chat } from './texts';

interface LinesProps<Line> {
  /** The newest first. */
  lines: readonly Line[];
  keyOf: (line: Line) => string;
  draw: (line: Line) => ReactElement;
  style?: StyleProp<ViewStyle>;
  /** Of all lines together. */
  spacing: StyleProp<ViewStyle>;
}

/**
 * What is said while something goes on, newest at the foot. Whoever has gone up to older lines goes on reading
 * them, and is told how many have come since.
 */
export function Lines<Line extends { idUser: string }>({
  lines,
  keyOf,
  draw,
  style,
  spacing,
}: LinesProps<Line>) {
  const { newest } = useTexts(Chat);
  const list = useRef<FlatList<Line>>(null);
  const toNewest = () => list.current?.scrollToOffset({ offset: 0 });
  /** The newest line that was there when the member went up; null: they are at the foot. */
  const [seen, setSeen] = useState<string | null>(null);
  const place = seen === null ? 0 : lines.findIndex((line) => keyOf(line) === seen);
  const newer = Math.max(place, 0);
  const unread = lines.slice(0, newer).filter(({ idUser }) => !isMe(idUser)).length;

  const newestOwn = lines.find(({ idUser }) => isMe(idUser));
  const own = newestOwn && keyOf(newestOwn);
  useEffect(toNewest, [own]);

  return (
    <View style={style}>
      <FlatList
        ref={list}
        inverted
        // New ones would push away what is read: they wait until the member is back at the foot.
        data={lines.slice(newer)}
        keyExtractor={keyOf}
        renderItem={({ item }) => <GuardedRow row={item} draw={draw} />}
        // All of it is heard: with a `scrollEventThrottle` Android may keep back that the foot is reached.
        onScroll={({ nativeEvent }) => {
          const isUp = nativeEvent.contentOffset.y > 8;
          if (isUp !== (seen !== null)) setSeen(isUp && lines[0] ? keyOf(lines[0]) : null);
        }}
        contentContainerStyle={spacing}
      />
      {unread > 0 && (
        <Motion motion="rise" style={styles.newest}>
          <RoundButton
            icon="arrow-down"
            label={`${newest}, ${unread}`}
            ground="gradient"
            onPress={toNewest}
          >
            <Text size="badge" style={styles.unread}>
              {unread}
            </Text>
          </RoundButton>
        </Motion>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  newest: { position: 'absolute', right: 10, bottom: 6 },
  unread: {
    position: 'absolute',
    top: -2,
    right: 0,
    minWidth: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    overflow: 'hidden',
    textAlign: 'center',
    color: 'rgb(140,0,70)',
    backgroundColor: 'white',
  },
});
