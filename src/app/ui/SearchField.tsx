import type { Ref } from 'react';
import { useRef } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { StyleSheet, TextInput, View } from 'react-native';
import { Icon } from './pictures/Icon';
import { Pieces } from './pieces';
import { RoundButton } from './RoundButton';
import { Spinner } from './Spinner';
import { fonts } from './Text';
import { useColors } from './theme';
import { useTexts } from './texts';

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
}

/** Searches while the member types; a cross empties it. */
export function SearchField({
  label,
  value,
  onChangeText,
  busy,
  style,
  ...rest
}: SearchFieldProps) {
  const colors = useColors();
  const { clear } = useTexts(Pieces);
  const input: Ref<TextInput> = useRef(null);

  return (
    <View
      style={[
        styles.box,
        { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
        style,
      ]}
    >
      <Icon name="magnify" size={21} color="quiet" />
      <TextInput
        {...rest}
        ref={input}
        role="searchbox"
        accessibilityLabel={label}
        placeholder={label}
        placeholderTextColor={colors.quiet}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        value={value}
        onChangeText={onChangeText}
        style={[styles.input, { color: colors.secondTextColor }]}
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
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    paddingHorizontal: 14,
    borderRadius: 22,
  },
  input: {
    ...fonts.regular,
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    fontSize: 16,
    outlineStyle: 'none',
  } as unknown as TextStyle,
  spinner: { margin: 0 },
  clear: { marginRight: -12 },
});
