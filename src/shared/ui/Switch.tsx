import { StyleSheet, View } from 'react-native';
import { Moving } from './Moving';
import { Touchable } from './Touchable';
import { useColors } from './theme';

export interface SwitchProps {
  on: boolean;
  onChange: (on: boolean) => void;
  /** What it turns on. */
  label: string;
  /** Of the track that is on, where that isn't the app's magenta. */
  color?: string;
  disabled?: boolean;
}

/** On or off, at once. With its text beside it, take a `CheckRow`. */
export function Switch({ on, onChange, label, color, disabled }: SwitchProps) {
  return (
    <Touchable
      role="switch"
      aria-checked={on}
      accessibilityLabel={label}
      disabled={disabled}
      hitSlop={8}
      onPress={() => onChange(!on)}
      style={disabled && styles.disabled}
    >
      <SwitchMark on={on} color={color} />
    </Touchable>
  );
}

/** Its drawing alone. */
export function SwitchMark({ on, color }: Pick<SwitchProps, 'on' | 'color'>) {
  const colors = useColors();
  const track = on ? (color ?? colors.mainColor) : colors.placeholder;
  return (
    <View style={[styles.track, { backgroundColor: track }]}>
      <Moving
        over={150}
        pace="springy"
        style={[styles.knob, { transform: [{ translateX: on ? 20 : 0 }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { width: 48, height: 28, padding: 3, borderRadius: 14 },
  knob: {
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: 'white',
    boxShadow: '0px 1px 3px rgba(40,0,60,.25)',
  },
  disabled: { opacity: 0.4 },
});
