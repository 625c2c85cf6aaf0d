import type { ReactNode } from 'react';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { inCapitals } from '../../platform/capitals';
import type { Drawable } from './Drawn';
import { Drawn } from './Drawn';
import type { InputProps } from './Input';
import { Input } from './Input';
import { inRow } from './inRow';
import { Pieces } from './texts';
import { Room } from './Room';
import { RoundButton } from './RoundButton';
import { Text } from './Text';
import { isDark, useColors } from './theme';
import { useTexts } from '../words/texts';

export interface FieldProps extends Omit<
  InputProps,
  'style' | 'placeholderTextColor' | 'secureTextEntry' | 'maxLength'
> {
  icon?: Drawable;
  /** A password: hidden until the member asks to see it. */
  secret?: boolean;
  /** Shows it in capitals where that leaves it as it was typed. */
  capitals?: boolean;
  /** The most characters that are taken; more can be typed, and then the member is told. */
  atMost?: number;
  /** What is wrong with the text, told below it. */
  error?: string | null;
  /** On the bright pages of those who aren't signed in. */
  ground?: 'loggedOut';
  /** At its right end. */
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Where a member types. */
export function Field({
  icon,
  secret = false,
  capitals = false,
  atMost,
  error,
  ground,
  right,
  multiline,
  editable,
  style,
  onFocus,
  onBlur,
  ...rest
}: FieldProps) {
  const colors = useColors();
  const texts = useTexts(Pieces);
  const [focused, setFocused] = useState(false);
  const [shown, setShown] = useState(false);
  const bright = ground === 'loggedOut';
  const pale = bright ? 'rgba(255,255,255,.82)' : colors.quiet;
  const line = bright ? 'rgba(255,255,255,.16)' : 'rgba(0,0,0,.1)';
  // Dark themes show a field by its ground, the light one by its line.
  const filled = isDark(colors);
  const errorLine = bright ? 'white' : colors.danger;
  const focusLine = bright ? 'rgba(255,255,255,.7)' : colors.mainTextColor;

  return (
    <View style={style}>
      <View
        style={[
          styles.box,
          multiline && styles.tall,
          bright
            ? styles.bright
            : {
                backgroundColor: filled ? colors.borderColor : 'white',
                boxShadow: colors.raisedShadow,
              },
          { borderColor: error ? errorLine : focused ? focusLine : line },
          editable === false && styles.disabled,
        ]}
      >
        {icon && <Drawn icon={icon} size={21} color={pale} />}
        <Input
          {...rest}
          aria-invalid={Boolean(error)}
          placeholderTextColor={pale}
          secureTextEntry={secret && !shown}
          autoCapitalize={secret ? 'none' : rest.autoCapitalize}
          // Once it is shown, a keyboard takes it for words.
          autoCorrect={secret ? false : rest.autoCorrect}
          multiline={multiline}
          editable={editable}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[multiline && styles.tallInput, bright && styles.white, capitals && inCapitals]}
        />
        {secret && (
          <RoundButton
            icon={shown ? 'eye-outline' : 'eye-off-outline'}
            label={shown ? texts.hidePassword : texts.showPassword}
            size={22}
            color={pale}
            onPress={() => setShown(!shown)}
            style={styles.eye}
          />
        )}
        {right}
      </View>
      {atMost !== undefined && (
        <Room
          text={rest.value ?? ''}
          atMost={atMost}
          color={bright ? 'white' : undefined}
          style={styles.room}
        />
      )}
      {error && (
        <Text
          size="username"
          role="alert"
          color={bright ? 'white' : colors.danger}
          style={styles.error}
        >
          {error}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...inRow(12), minHeight: 48, paddingHorizontal: 16, borderWidth: 1, borderRadius: 15 },
  tall: { alignItems: 'flex-start' },
  bright: {
    minHeight: 50,
    paddingHorizontal: 18,
    borderRadius: 25,
    backgroundColor: 'rgba(0,0,0,.22)',
  },
  tallInput: { minHeight: 96, paddingVertical: 12, lineHeight: 21, textAlignVertical: 'top' },
  white: { color: 'white' },
  eye: { marginRight: -12 },
  room: { marginTop: 6 },
  error: { marginTop: 6, marginHorizontal: 16 },
  disabled: { opacity: 0.4 },
});
