import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { Drawn } from './Drawn';
import type { Drawable } from './Drawn';
import { inRow } from './inRow';
import { Spinner } from './Spinner';
import { Squeeze } from './Squeeze';
import { Text } from './Text';
import type { Colors } from './theme';
import { brandGradient, liveGradient, useColors } from './theme';
import { legible } from './legible';

export interface ButtonProps {
  label: string;
  onPress: () => void;
  /** One `main` button a screen; `quiet` is a label alone. */
  kind?: ButtonKind;
  /** As wide as the room; otherwise as wide as its label. */
  full?: boolean;
  /** Two of them share a row: on a narrow phone their labels take what room there is. */
  half?: boolean;
  /** For a list row, or beside a picture. */
  small?: boolean;
  icon?: Drawable;
  iconAfter?: Drawable;
  /** A spinner takes the label's place. */
  busy?: boolean;
  disabled?: boolean;
  /** On the bright pages of those who aren't signed in. */
  ground?: 'loggedOut';
  /** A red label: it deletes, beside a button that doesn't. */
  danger?: boolean;
  /** A fill of the content's own, with a white label. */
  color?: string;
  /** When the label alone doesn't say what it is about. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export type ButtonKind = 'main' | 'second' | 'quiet' | 'danger' | 'gradient' | 'live';

export function Button({
  label,
  onPress,
  kind = 'main',
  full,
  half,
  small,
  icon,
  iconAfter,
  busy,
  disabled,
  ground,
  danger,
  color,
  accessibilityLabel,
  style,
}: ButtonProps) {
  const colors = useColors();
  const look = color
    ? { fill: legible(color), ink: 'white' }
    : (ground ? loggedOutLooks : getLooks(colors))[kind];
  // Still there while the spinner turns, so that the button keeps its width.
  const ink = busy ? 'transparent' : danger ? colors.danger : look.ink;
  const drawn = { size: small ? 18 : 21, color: ink };

  return (
    <Squeeze
      once
      accessibilityLabel={accessibilityLabel}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={onPress}
      style={[
        styles.button,
        kind === 'quiet' && styles.quiet,
        small && styles.small,
        full && styles.full,
        full && ground && styles.round,
        half && styles.half,
        { backgroundColor: look.fill, boxShadow: look.shadow },
        disabled && !busy && styles.disabled,
        style,
      ]}
    >
      {(kind === 'gradient' || kind === 'live') && (
        <Gradient
          {...gradients[kind]}
          style={[StyleSheet.absoluteFill, styles.ground, full && styles.fullGround]}
        />
      )}
      {busy && <Spinner size={22} color={look.ink} style={styles.spinner} />}
      {icon && <Drawn icon={icon} {...drawn} />}
      <Text
        size="button"
        weight={kind === 'second' || kind === 'quiet' ? 'semi' : 'bold'}
        center
        style={[styles.label, { color: ink }, (small || kind === 'quiet') && styles.smallLabel]}
      >
        {label}
      </Text>
      {iconAfter && <Drawn icon={iconAfter} {...drawn} />}
    </Squeeze>
  );
}

interface Look {
  fill?: string;
  ink: string;
  shadow?: string;
}

const dangerous: Look = { fill: 'rgb(214,28,60)', ink: 'white' };
const gradient: Look = { ink: 'white' };
const gradients = {
  gradient: { colors: brandGradient, angle: 135 },
  live: { colors: liveGradient, angle: 90 },
};

function getLooks(colors: Colors): Record<ButtonKind, Look> {
  return {
    main: { fill: colors.backgroundColorBtn, ink: colors.colorTextBtn },
    second: {
      fill: colors.borderColor,
      ink: colors.secondTextColor,
      shadow: colors.raisedShadow,
    },
    quiet: { ink: colors.mainTextColor },
    danger: dangerous,
    gradient,
    live: gradient,
  };
}

const loggedOutLooks: Record<ButtonKind, Look> = {
  main: { fill: 'white', ink: 'rgb(119,16,128)', shadow: '0px 8px 20px rgba(64,0,93,.28)' },
  second: { fill: 'rgba(0,0,0,.2)', ink: 'white' },
  quiet: { ink: 'white' },
  danger: dangerous,
  gradient,
  live: gradient,
};

const styles = StyleSheet.create({
  button: {
    ...inRow(8),
    justifyContent: 'center',
    alignSelf: 'center',
    minHeight: 48,
    paddingHorizontal: 24,
    paddingVertical: 6,
    borderRadius: 24,
  },
  quiet: { paddingHorizontal: 8 },
  small: { minHeight: 40, paddingHorizontal: 16, borderRadius: 15 },
  full: { alignSelf: 'stretch', minHeight: 50, borderRadius: 15 },
  round: { borderRadius: 25 },
  half: { flex: 1, paddingHorizontal: 8 },
  // Else its icon would push it over the edge.
  label: { flexShrink: 1 },
  smallLabel: { fontSize: 15 },
  // Placed absolutely, it would otherwise cover drawings that have no position of their own.
  ground: { zIndex: -1, borderRadius: 24 },
  fullGround: { borderRadius: 15 },
  spinner: { position: 'absolute' },
  disabled: { opacity: 0.4 },
});
