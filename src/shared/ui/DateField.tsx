import { Field } from './Field';
import type { FieldProps } from './Field';
import { maskDate } from './maskDate';
import { Pieces } from './texts';
import { useTexts } from '../words/texts';

/** A date as DD-MM-YYYY. Only digits are typed; the dashes come by themselves. */
export function DateField({ onChangeText, ...rest }: FieldProps) {
  const { dateFormat } = useTexts(Pieces);
  return (
    <Field
      placeholder={dateFormat}
      {...rest}
      inputMode="numeric"
      autoComplete="birthdate-full"
      onChangeText={(typed) => onChangeText?.(maskDate(typed))}
    />
  );
}
