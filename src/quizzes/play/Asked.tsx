import { StyleSheet, View } from 'react-native';
import { Motion } from '../../shared/ui/Motion';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { unbroken } from '../../shared/words/texts';
import type { AnswersProps } from './Answers';
import { Answers } from './Answers';

interface AskedProps extends AnswersProps {
  question: string;
  category?: string;
  /** Where the picture lies that belongs to it. */
  picture?: string | null | false;
  /** What the member should know before they answer. */
  note?: string | false;
}

/** A question on its card, with the answers to choose from. */
export function Asked({ question, category, picture, note, ...answers }: AskedProps) {
  return (
    <Motion motion="rise" style={styles.card}>
      {category && (
        <Text size="counter" color="quiet" center>
          {category}
        </Text>
      )}
      {picture && <Photo fit="contain" source={picture} style={styles.picture} />}
      <Text
        size={question.length > 80 ? 'heading' : 'screen'}
        role="heading"
        center
        // The answers stay in reach below any question.
        numberOfLines={12}
      >
        {unbroken(question)}
      </Text>
      {note && (
        <Text center role="status" color="quiet">
          {note}
        </Text>
      )}
      <View style={styles.answers}>
        <Answers {...answers} />
      </View>
    </Motion>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0px 12px 30px rgba(60,20,35,.24)',
  },
  picture: { width: '100%', height: 150, borderRadius: 10 },
  answers: { gap: 10, paddingTop: 4 },
});
