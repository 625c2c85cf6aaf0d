import { StyleSheet, View } from 'react-native';
import { Moving } from './Moving';
import { Touchable } from './Touchable';
import { useColors } from './theme';

export interface SwitchProps {
  on: boolean;
  onChange: (on: boolean) => void;
  /** What it turns on. */
  label: string;
  disabled?: boolean;
}

/** On or off, at once. With its text beside it, take a `CheckRow`. */
export function Switch({ on, onChange, label, disabled }: SwitchProps) {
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
      <SwitchMark on={on} />
    </Touchable>
  );
}

/** Its drawing alone. */
export function SwitchMark({ on }: { on: boolean }) {
  const colors = useColors();
  return (
    <View style={[styles.track, { backgroundColor: on ? colors.mainColor : colors.placeholder }]}>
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
