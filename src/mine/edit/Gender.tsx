/*
 * Lets a member set or take back the gender held in the profile draft. The store's record, not the
 * draft, decides which form shows: a row with a cross once a gender is on record, or two radio
 * buttons while there is none. Both forms report through onChange and keep no state of their own,
 * so what is drawn follows the gender prop. Taking a gender back in the row empties the draft
 * alone; the buttons return when the store itself holds no gender.
 */
import { StyleSheet, View } from 'react-native';
import { useStore } from '../../shared/state/store';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Block, Row } from './Block';
import type { Draft } from './draft';
import * as texts from './texts';

interface GenderProps {
  gender: Draft['sex'];
  disabled: boolean;
  error?: string;
  onChange: (gender: Draft['sex']) => void;
}

/** Chosen once; another can be chosen when that one has been taken back. */
export function Gender({ gender, disabled, error, onChange }: GenderProps) {
  const words = useTexts(texts.ProfileEdit);
  const main = useTexts(Main);
  const { borderColor } = useColors();
  // The record picks the form and the icon, while the text comes from the draft. With 'F' on
  // record and the cross pressed, the draft holds null: the row stays, keeps the female icon, says
  // that there is no gender, and loses its cross.
  const kept = useStore((state) => state.profileUpdate.userInfos.sex?.gender ?? null);

  return (
    <Block label={words.gender} error={error}>
      {kept ? (
        <Row
          label={words.gender}
          icon={kept === 'F' ? 'gender-female' : 'gender-male'}
          text={gender ? words[names[gender]] : words.noGender}
          empty={!gender}
          disabled={disabled}
          onPress={() => showToast(words.genderAlready, 'long')}
        >
          {gender && (
            <RoundButton
              icon="close-circle"
              label={`${main.delete} : ${words.gender}`}
              size={20}
              style={styles.cross}
              disabled={disabled}
              onPress={() => onChange(null)}
            />
          )}
        </Row>
      ) : (
        <View role="radiogroup" aria-label={words.gender} style={styles.row}>
          {(['H', 'F'] as const).map((each) => (
            <Squeeze
              key={each}
              role="radio"
              aria-checked={gender === each}
              disabled={disabled}
              onPress={() => onChange(gender === each ? null : each)}
              style={[
                styles.button,
                { backgroundColor: gender === each ? looks[each].fill : borderColor },
              ]}
            >
              <Text size="button" color={looks[each].ink}>
                {`${looks[each].sign} ${words[names[each]]}`}
              </Text>
            </Squeeze>
          ))}
        </View>
      )}
    </Block>
  );
}

const names = { H: 'male', F: 'female' } as const;
/**
 * The ink colours the words of a button whether it is chosen or not. The fill lies behind the
 * chosen one alone, with borderColor behind the other.
 */
const looks = {
  H: { sign: '♂️', ink: 'rgb(9,181,158)', fill: 'rgb(173,230,222)' },
  F: { sign: '♀️', ink: 'rgb(199,31,255)', fill: 'rgb(236,180,255)' },
};

const styles = StyleSheet.create({
  cross: { marginRight: -12 },
  row: { flexDirection: 'row', gap: 15, marginTop: 6 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderRadius: 15,
  },
});
