import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import type { Drawable } from './Drawn';
import { Drawn } from './Drawn';
import { Spinner } from './Spinner';
import { Squeeze } from './Squeeze';
import { brandGradient, useColors } from './theme';

export interface RoundButtonProps {
  icon: Drawable;
  /** Says what it does to those who can't see it. */
  label: string;
  onPress: () => void;
  onLongPress?: () => void;
  /** Of the icon. */
  size?: number;
  color?: string;
  /** The disc behind the icon: none, a pale one, a dark one for photos, or the brand's colours. */
  ground?: 'tint' | 'shade' | 'gradient';
  disc?: number;
  /** For something that is on or off. */
  selected?: boolean;
  /** false: to leaf through something, by quick taps too. */
  once?: boolean;
  busy?: boolean;
  disabled?: boolean;
  /** Laid over its corner: a badge. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** An icon to press; its touch area is never smaller than a finger. */
export function RoundButton({
  icon,
  label,
  size = 24,
  color,
  ground,
  disc = 40,
  selected,
  busy,
  disabled,
  children,
  style,
  ...presses
}: RoundButtonProps) {
  const colors = useColors();
  const area = Math.max(44, ground ? disc : 0);
  // Switched on over a photo it is bright.
  const isLit = ground === 'shade' && selected;
  const usual = ground === 'gradient' || ground === 'shade' ? 'white' : colors.quiet;
  const ink = isLit ? 'rgb(119,16,128)' : (color ?? usual);
  const round = { width: disc, height: disc, borderRadius: disc / 2 };

  return (
    <Squeeze
      once
      {...presses}
      accessibilityLabel={label}
      aria-pressed={selected}
      aria-busy={busy}
      disabled={disabled || busy}
      style={[styles.area, { width: area, height: area }, disabled && styles.disabled, style]}
    >
      {ground === 'gradient' && (
        <Gradient colors={brandGradient} angle={135} style={[styles.disc, round]} />
      )}
      {(ground === 'tint' || ground === 'shade') && (
        <View
          style={[
            styles.disc,
            round,
            {
              backgroundColor:
                ground === 'tint' ? colors.tint : isLit ? 'white' : 'rgba(20,4,30,.38)',
            },
          ]}
        />
      )}
      {busy ? <Spinner size={size} color={ink} /> : <Drawn icon={icon} size={size} color={ink} />}
      {children}
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute', zIndex: -1 },
  disabled: { opacity: 0.4 },
});
