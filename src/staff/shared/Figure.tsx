import { StyleSheet, View } from 'react-native';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import type { Tone } from './tones';
import { useTones } from './tones';

interface FigureProps {
  label: string;
  value: string;
  tone?: Tone;
  /** It can be changed. */
  onPress?: () => void;
}

/** A number under its name; several share a row. */
export function Figure({ label, value, tone = 'plain', onPress }: FigureProps) {
  const { tint } = useColors();
  const { ink } = useTones()[tone];
  const look = [styles.figure, { backgroundColor: tint }];
  const words = (
    <>
      <Text size="username" color="quiet" center numberOfLines={2}>
        {label}
      </Text>
      <Text size="dialog" numberOfLines={1} adjustsFontSizeToFit color={ink}>
        {value}
      </Text>
    </>
  );
  return onPress ? (
    <Squeeze accessibilityLabel={`${label} : ${value}`} onPress={onPress} style={look}>
      {words}
    </Squeeze>
  ) : (
    <View style={look}>{words}</View>
  );
}

const styles = StyleSheet.create({
  figure: {
    flex: 1,
    minHeight: 76,
    gap: 2,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 15,
  },
});
