/*
 * Draws a quiz question with its picture, if there is one, and its answers below, the right one
 * marked. The order of `parts` holds it together: the index of a part is the number shown, the
 * number compared with `goodAnswer` and the `place` given to `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { Media } from '../shared/Media';
import { useTones } from '../shared/tones';

/**
 * The question must stay first and the answers in order: index 0 is drawn as the heading, and 1 to
 * 4 are the numbers of the answers.
 */
export const parts = ['question', 'answer1', 'answer2', 'answer3', 'answer4'] as const;
/**
 * Taken from the list above, so a part added there is also demanded of every `question`.
 */
export type Part = (typeof parts)[number];

interface QuestionProps {
  /**
   * `goodAnswer` counts from 1, as place 0 is the question itself.
   */
  question: Record<Part, string> & { goodAnswer: number; media: string | null };
  /**
   * `place` is 0 for the question. Left out, the rows get no handler at all.
   */
  onPress?: (part: Part, place: number) => void;
}

/** A question as players get it, with the right answer marked. */
export function Question({ question, onPress }: QuestionProps) {
  const { borderColor } = useColors();
  const { green } = useTones();
  return (
    <View style={styles.question}>
      {question.media && (
        <Media
          folder="games/quizz_medias/"
          file={question.media}
          label="Image de la question"
          style={styles.media}
        />
      )}
      {parts.map((part, place) => {
        // With `goodAnswer` 2, the third entry, answer2, is at place 2: it reads "2. …" in bold,
        // with a green border and a check. The comparison is strict, so a "2" as text would mark
        // nothing.
        const isRight = place === question.goodAnswer;
        return (
          <TouchHighlight
            key={part}
            onPress={onPress && (() => onPress(part, place))}
            style={[
              styles.part,
              place > 0 && [styles.answer, { borderColor: isRight ? green.ink : borderColor }],
            ]}
          >
            <Text
              size={place ? 'card' : 'heading'}
              weight={isRight ? 'bold' : undefined}
              style={styles.fill}
            >
              {`${place ? `${place}. ` : ''}${question[part]}`}
            </Text>
            {isRight && (
              <Icon name="check" size={18} label="Bonne réponse" style={{ color: green.ink }} />
            )}
          </TouchHighlight>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: 6, marginTop: 8, marginHorizontal: 16 },
  media: { marginBottom: 4 },
  part: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  answer: { paddingVertical: 6, paddingHorizontal: 12, borderWidth: 1, borderRadius: 10 },
  fill: { flex: 1 },
});
