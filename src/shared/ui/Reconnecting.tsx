import type { ReactNode } from 'react';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { Announced } from './Announced';
import { Spinner } from './Spinner';
import { Text } from './Text';

interface ReconnectingProps {
  /** The app knows how the party, or whatever else goes on, stands. */
  isSure: boolean;
  /** Nothing can be done meanwhile: it lies over its whole ground. */
  covers?: boolean;
  /** What the member has to know of it, in the place of "reconnecting". */
  words?: string | undefined;
  /** What stands in its place otherwise. It may have changed: until that is known its room stays empty. */
  children?: ReactNode;
}

/** Says that the line is coming back, if that takes a second: mostly nobody need hear of it. */
export function Reconnecting({ isSure, covers = false, words, children }: ReconnectingProps) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    if (isSure) return;
    const wait = setTimeout(setLong, 1000, true);
    return () => {
      clearTimeout(wait);
      setLong(false);
    };
  }, [isSure]);
  if (isLong) return <Notice covers={covers} words={words} />;
  return isSure || !children ? children : <View style={styles.room} />;
}

function Notice({ covers, words }: Pick<ReconnectingProps, 'covers' | 'words'>) {
  const texts = useTexts(Main);
  const reconnecting = words ?? texts.reconnecting;
  if (!covers) {
    return (
      <Announced role="status" style={styles.line}>
        <Text size="name" numberOfLines={1} color="white">
          {`⚠️ ${reconnecting}`}
        </Text>
      </Announced>
    );
  }
  return (
    <View style={styles.veil}>
      <Text role="status" size="dialog" center color="white">
        {reconnecting}
      </Text>
      <View>
        <Spinner size={44} color="white" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { height: 28 },
  line: {
    alignSelf: 'center',
    paddingVertical: 4,
    paddingHorizontal: 16,
    borderRadius: 14,
    backgroundColor: 'rgba(0,0,0,.8)',
  },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    gap: 20,
    backgroundColor: 'rgba(0,0,0,.8)',
  } as object,
});
