import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Input } from '../../shared/ui/Input';
import { Motion } from '../../shared/ui/Motion';
import { Room } from '../../shared/ui/Room';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { longest, replaced, shownAnswers } from './form';
import { growing } from '../../shared/ui/growing';
import { ContentCreate } from './texts';

interface PollAnswersProps {
  answers: readonly string[];
  onChange: (answers: string[]) => void;
  editable: boolean;
}

/** The answers of a poll, each where others will tap it. A further one waits below the last. */
export function PollAnswers({ answers, onChange, editable }: PollAnswersProps) {
  const colors = useColors();
  const texts = useTexts(ContentCreate);
  const fields = useRef<(TextInput | null)[]>([]);
  const shown = shownAnswers(answers);

  return (
    <View style={styles.answers}>
      {answers.slice(0, shown).map((answer, place) => (
        <Motion
          key={place}
          motion="fade"
          style={[
            styles.answer,
            { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
          ]}
        >
          <Input
            ref={(field) => {
              fields.current[place] = field;
            }}
            label={`${texts.answer} ${place + 1}`}
            placeholder={`${texts.answer} ${place + 1}${place > 1 ? `, ${texts.optional}` : ''}`}
            multiline
            value={answer}
            editable={editable}
            onChangeText={(text) =>
              onChange(replaced(answers, place, text.replace(/\s*\n\s*/g, ' ')))
            }
            returnKeyType={place + 1 < shown ? 'next' : 'done'}
            submitBehavior={place + 1 < shown ? 'submit' : 'blurAndSubmit'}
            // What the browser goes by.
            blurOnSubmit
            onSubmitEditing={() => fields.current[place + 1]?.focus()}
            style={styles.text}
          />
          <Room text={answer} atMost={longest.answer} style={styles.room} />
        </Motion>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  answers: { gap: 8 },
  answer: { minHeight: 50, paddingHorizontal: 14, borderRadius: 7 },
  // A long answer is seen whole, as on its card.
  text: { ...growing, lineHeight: 20, paddingVertical: 15 },
  room: { marginTop: -8, marginBottom: 6, paddingHorizontal: 0 },
});
