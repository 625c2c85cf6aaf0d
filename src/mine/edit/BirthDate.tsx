import { useState } from 'react';
import { Input } from '../../shared/ui/Input';
import { isDate } from '../../shared/ui/isDate';
import { maskDate } from '../../shared/ui/maskDate';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Block, Line, Row } from './Block';
import * as texts from './texts';

interface BirthDateProps {
  /** 31-12-2001; also while it is being typed. */
  date: string;
  disabled: boolean;
  error?: string;
  startsOpen: boolean;
  onChange: (date: string) => void;
}

/** Told in words; touched, it can be typed anew. */
export function BirthDate({ date, disabled, error, startsOpen, onChange }: BirthDateProps) {
  const words = useTexts(texts.ProfileEdit);
  const language = useLanguage();
  const [typing, setTyping] = useState(startsOpen);
  const [start] = useState(date);

  return (
    <Block label={words.birthdate} error={error}>
      {typing || (date && !isDate(date)) ? (
        <Line icon="cake-variant" wrong={Boolean(error)}>
          <Input
            autoFocus={typing}
            label={words.birthdate}
            placeholder={words.dateFormat}
            inputMode="numeric"
            autoComplete="birthdate-full"
            editable={!disabled}
            value={date}
            onChangeText={(typed) => onChange(maskDate(typed))}
            onBlur={() => {
              setTyping(false);
              // A date can't be taken away.
              if (!date) onChange(start);
            }}
          />
        </Line>
      ) : (
        <Row
          label={words.birthdate}
          icon="cake-variant"
          text={date ? inWords(date, language === 'FR' ? 'fr-FR' : 'en-GB') : words.noBirthdate}
          empty={!date}
          disabled={disabled}
          onPress={() => setTyping(true)}
        />
      )}
    </Block>
  );
}

function inWords(date: string, locale: string): string {
  const [day, month, year] = date.split('-').map(Number);
  return new Date(year!, month! - 1, day).toLocaleDateString(locale, { dateStyle: 'long' });
}
