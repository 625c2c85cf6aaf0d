import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Main } from '../../shared/words/common';
import { Tap, Words } from '../../shared/ui/Light';
import { fonts } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { QuestionRow } from './QuestionRow';
import type { Question } from './records';

/** Somebody waits for the member's answer. */
export function WaitingQuestion({ question, onOpen }: { question: Question; onOpen: () => void }) {
  const colors = useColors();
  const { anonymous } = useTexts(Main);
  const hidden = question.anonymous;

  return (
    <QuestionRow
      question={question}
      colors={colors}
      name={hidden ? anonymous : question.pseudo}
      picture={hidden ? null : question.profile_img}
      onPress={onOpen}
      onOpenProfile={hidden ? undefined : () => pushScreen('Profile', { id: question.id_user })}
      right={
        <Tap onPress={onOpen} style={styles.actions}>
          <Words style={[styles.label, { color: colors.mainTextColor }]}>Actions...</Words>
        </Tap>
      }
    />
  );
}

const styles = StyleSheet.create({
  actions: { marginLeft: 'auto', marginVertical: -10, paddingVertical: 10 },
  label: { ...fonts.semi, fontSize: 13, lineHeight: 20 },
});
