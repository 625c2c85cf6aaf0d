import type { ReactNode } from 'react';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import type { Drawable } from '../../shared/ui/Drawn';
import { Drawn } from '../../shared/ui/Drawn';
import type { InputProps } from '../../shared/ui/Input';
import { Input } from '../../shared/ui/Input';
import { inRow } from '../../shared/ui/inRow';
import { fonts, Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';

interface BlockProps {
  label: string;
  /** Opposite the label: how long the text is. */
  right?: ReactNode;
  error?: string | false;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One thing that the editor shows of the member, under its name. */
export function Block({ label, right, error, children, style }: BlockProps) {
  return (
    <View style={style}>
      <View style={styles.head}>
        <Text size="username" weight="semi" color="quiet">
          {label}
        </Text>
        {right}
      </View>
      {children}
      <Wrong>{error}</Wrong>
    </View>
  );
}

/** Why the service hasn't taken something. */
export function Wrong({ children }: { children?: ReactNode }) {
  if (!children) return null;
  return (
    <Text size="username" color="danger" role="alert" style={styles.error}>
      {children}
    </Text>
  );
}

interface TextBlockProps
  extends Omit<InputProps, 'style' | 'maxLength'>, Pick<BlockProps, 'error'> {
  value: string;
  /** More can be typed, and then the member sees it. */
  atMost: number;
  icon?: Drawable;
  /** Beside the text. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A text to type, over a line that tells how it stands. */
export function TextBlock({
  label,
  value,
  atMost,
  icon,
  error,
  children,
  style,
  ...rest
}: TextBlockProps) {
  const [focused, setFocused] = useState(false);
  const isLong = value.length > atMost;
  const { multiline, editable } = rest;

  return (
    <Block
      label={label}
      right={
        (focused || isLong) && (
          <Text size="username" weight="medium" color={isLong ? 'danger' : 'quiet'}>
            {`${value.length} / ${atMost}`}
          </Text>
        )
      }
      error={error}
      style={style}
    >
      <Line icon={icon} tall={multiline} focused={focused} wrong={isLong || Boolean(error)}>
        <Input
          {...rest}
          label={label}
          value={value}
          aria-invalid={isLong || Boolean(error)}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[fonts.medium, multiline && styles.tallInput, editable === false && styles.dim]}
        />
        {children}
      </Line>
    </Block>
  );
}

interface LineProps {
  icon?: Drawable;
  /** A text of several lines. */
  tall?: boolean;
  focused?: boolean;
  wrong?: boolean;
  children: ReactNode;
}

/** What can be changed stands on a line, whose colour tells how it is. */
export function Line({ icon, tall, focused, wrong, children }: LineProps) {
  const colors = useColors();
  const color = wrong ? colors.danger : focused ? focusLine : colors.borderColor;
  return (
    <View style={[styles.line, tall && styles.tall, { borderBottomColor: color }]}>
      {icon && <Drawn icon={icon} size={20} color={colors.mainTextColor} />}
      {children}
    </View>
  );
}

interface RowProps {
  /** What it is about, for the ear: the eye sees it above. */
  label: string;
  icon?: Drawable;
  text: string;
  /** Nothing is set: the text says what could be. */
  empty?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** At the right end: a cross that empties it. */
  children?: ReactNode;
}

/** Something that is chosen elsewhere. */
export function Row({ label, icon, text, empty, disabled, onPress, children }: RowProps) {
  return (
    <Line icon={icon}>
      <Touchable
        accessibilityLabel={`${label} : ${text}`}
        disabled={disabled}
        onPress={onPress}
        style={styles.row}
      >
        <Text size="message" weight="medium" color={empty ? 'quiet' : undefined} numberOfLines={1}>
          {text}
        </Text>
      </Touchable>
      {children}
    </Line>
  );
}

const focusLine = 'rgb(172,0,98)';

const styles = StyleSheet.create({
  head: { flexDirection: 'row', justifyContent: 'space-between', minHeight: 18 },
  error: { marginTop: 4 },
  line: { ...inRow(10), minHeight: 44, borderBottomWidth: 1 },
  tall: { alignItems: 'flex-start', minHeight: 100, maxHeight: 250 },
  tallInput: { minHeight: 92, paddingVertical: 8, lineHeight: 22, textAlignVertical: 'top' },
  dim: { opacity: 0.5 },
  row: { flex: 1, justifyContent: 'center', minHeight: 44 },
});
