import type { Ref } from 'react';
import { useState } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet } from 'react-native';
import { Input } from '../../app/ui/Input';
import { fonts } from '../../app/ui/Text';

interface SubjectProps {
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** The colour bought for it. */
  color?: string;
  editable: boolean;
  autoFocus?: boolean;
  ref?: Ref<TextInput>;
}

const least = 50;

/** The text of a content; it grows with what is written. */
export function Subject({ label, value, onChange, color, ...rest }: SubjectProps) {
  const [height, setHeight] = useState(least);
  return (
    <Input
      {...rest}
      label={label}
      multiline
      scrollEnabled={false}
      maxLength={500}
      value={value}
      onChangeText={onChange}
      onContentSizeChange={({ nativeEvent }) => setHeight(nativeEvent.contentSize.height)}
      style={[
        styles.text,
        { minHeight: Math.max(least, height) },
        color !== undefined && [fonts.bold, { color }],
      ]}
    />
  );
}

const styles = StyleSheet.create({
  text: { flex: 0, flexGrow: 0, fontSize: 17, lineHeight: 23, paddingVertical: 4 },
});
