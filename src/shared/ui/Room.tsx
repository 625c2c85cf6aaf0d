import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { counted } from '../words/counts';
import type { Language } from '../words/texts';
import { useLanguage } from '../words/texts';
import { Text } from './Text';
import { Pieces } from './texts';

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
  if (!always && text.length < atMost * 0.9) return null;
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

/** "3 caractères de trop"; null when it fits. */
export function tooLong(text: string, atMost: number, language: Language): string | null {
  const excess = text.length - atMost;
  return excess > 0 ? counted(excess, Pieces[language].excess, language) : null;
}

const styles = StyleSheet.create({ room: { alignSelf: 'flex-end', paddingHorizontal: 8 } });
