import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../shared/ui/Text';

interface PlateProps {
  color: string;
  /** Which question it is, from 1. */
  question: number;
  of: number;
  /** How much time is left. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Above a question: which one it is, and the time for it. */
export function Plate({ color, question, of, children, style }: PlateProps) {
  return (
    <View style={[styles.plate, { backgroundColor: color }, style]}>
      <Text size="button" center color="white">
        {question} / {of}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  plate: {
    alignSelf: 'center',
    width: 190,
    height: 46,
    paddingTop: 6,
    paddingHorizontal: 22,
    gap: 4,
    borderRadius: 23,
  },
});
