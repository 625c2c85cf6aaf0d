import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { tooLong } from '../words/counts';
import { useLanguage } from '../words/texts';
import { Text } from './Text';

interface RoomProps {
  text: string;
  atMost: number;
  /** Also while there is plenty. */
  always?: boolean;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** How much room a text has left, told where it runs short: nothing that members write is cut. */
export function Room({ text, atMost, always = false, color, style }: RoomProps) {
  const language = useLanguage();
  const excess = tooLong(text, atMost, language);
  // A name or a code that fits exactly is right as it is.
  const isShort = atMost >= 100 && text.length >= atMost * 0.9;
  if (!always && !isShort && !excess) return null;
  return (
    <Text
      size="date"
      role={excess ? 'alert' : undefined}
      color={excess ? 'danger' : 'quiet'}
      style={[styles.room, color !== undefined && { color }, style]}
    >
      {excess ?? `${text.length} / ${atMost}`}
    </Text>
  );
}

const styles = StyleSheet.create({ room: { alignSelf: 'flex-end', paddingHorizontal: 8 } });
