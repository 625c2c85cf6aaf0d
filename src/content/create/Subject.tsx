import type { Ref } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet } from 'react-native';
import { Input } from '../../shared/ui/Input';
import { Room } from '../../shared/ui/Room';
import { fonts } from '../../shared/ui/Text';
import { longest } from './form';
import { growing } from '../../shared/ui/growing';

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

/** The text of a content; it grows with what is written. */
export function Subject({ label, value, onChange, color, ...rest }: SubjectProps) {
  return (
    <>
      <Input
        {...rest}
        label={label}
        multiline
        scrollEnabled={false}
        value={value}
        onChangeText={onChange}
        style={[styles.text, color !== undefined && [fonts.bold, { color }]]}
      />
      <Room text={value} atMost={longest.subject} />
    </>
  );
}

const styles = StyleSheet.create({
  text: { ...growing, minHeight: 44, fontSize: 17, lineHeight: 23, paddingVertical: 4 },
});
