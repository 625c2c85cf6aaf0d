/*
 * Turns a mark from a review, or an average, into a colour and a face, and draws the small framed
 * mark. Both go through bandOf, so a colour and a face for the same number cannot disagree.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Text } from '../../shared/ui/Text';
import type { Band } from './records';
import { bandOf } from './records';

/** Marks are read by their colours, which need this ground on every theme. */
export const markGround = 'rgb(38,10,54)';

/**
 * Typed by Band, so a new band fails to compile until it has a colour here and a face below.
 */
const colors: Record<Band, string> = {
  low: 'rgb(204,14,26)',
  middle: 'rgb(255,207,26)',
  high: 'rgb(145,201,64)',
};

const faces: Record<Band, IconName> = {
  low: 'emoticon-sad-outline',
  middle: 'emoticon-neutral',
  high: 'emoticon-happy',
};

/**
 * Takes averages as well as whole marks.
 */
export const colorOf = (note: number) => colors[bandOf(note)];
export const faceOf = (note: number) => faces[bandOf(note)];

/** "9 / 10" beside a review. */
export function Mark({ note, style }: { note: number; style?: StyleProp<ViewStyle> }) {
  const color = colorOf(note);
  return (
    <View style={[styles.mark, { borderColor: color }, style]}>
      <Text size="dialog" color={color}>{`${note} / 10`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 30,
    paddingHorizontal: 11,
    borderWidth: 1.5,
    borderRadius: 15,
    backgroundColor: markGround,
  },
});
