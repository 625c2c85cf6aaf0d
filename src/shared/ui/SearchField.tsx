import type { RefObject } from 'react';
import { useRef } from 'react';
import type { StyleProp, TextInput, TextInputProps, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Input } from './Input';
import { inRow } from './inRow';
import { Icon } from './pictures/Icon';
import { Pieces } from './texts';
import { RoundButton } from './RoundButton';
import { Spinner } from './Spinner';
import { useColors } from './theme';
import { useTexts } from '../words/texts';

export interface SearchFieldProps extends Pick<
  TextInputProps,
  'autoFocus' | 'onSubmitEditing' | 'onFocus' | 'onBlur' | 'maxLength'
> {
  /** What is searched for; it stands in the empty field. */
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  /** The answer to what was typed is on its way. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  /** To give it the focus from outside. */
  ref?: RefObject<TextInput | null>;
}

/** Searches while the member types; a cross empties it. */
export function SearchField({
  label,
  value,
  onChangeText,
  busy,
  style,
  ref,
  ...rest
}: SearchFieldProps) {
  const colors = useColors();
  const { clear } = useTexts(Pieces);
  const own = useRef<TextInput>(null);
  const input = ref ?? own;

  return (
    <View
      style={[
        styles.box,
        { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
        style,
      ]}
    >
      <Icon name="magnify" size={21} color="quiet" />
      <Input
        {...rest}
        ref={input}
        role="searchbox"
        label={label}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        value={value}
        onChangeText={onChangeText}
      />
      {busy ? (
        <Spinner size={20} style={styles.spinner} />
      ) : (
        value !== '' && (
          <RoundButton
            icon="close-circle"
            label={clear}
            size={20}
            style={styles.clear}
            onPress={() => {
              onChangeText('');
              input.current?.focus();
            }}
          />
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...inRow(10), height: 44, paddingHorizontal: 14, borderRadius: 22 },
  spinner: { margin: 0 },
  clear: { marginRight: -12 },
});
