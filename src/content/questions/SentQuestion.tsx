import { StyleSheet } from 'react-native';
import { pushScreen } from '../../app/navigation';
import { useStore } from '../../app/store/store';
import { Main } from '../../app/texts';
import { Face } from '../../app/ui/Face';
import { Tap, Words } from '../../app/ui/Light';
import { fonts } from '../../app/ui/Text';
import { useColors } from '../../app/ui/theme';
import { useTexts } from '../../app/ui/texts';
import { QuestionRow } from './QuestionRow';
import type { Question } from './records';
import { QuestionsReceived } from './texts';

/** The member asked it, and waits for the answer. */
export function SentQuestion({ question }: { question: Question }) {
  const colors = useColors();
  const { anonymous } = useTexts(Main);
  const { waiting } = useTexts(QuestionsReceived);
  const ownPicture = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);

  return (
    <QuestionRow
      question={question}
      colors={colors}
      name={question.anonymous ? `${question.pseudo} (${anonymous})` : question.pseudo}
      picture={ownPicture}
      onOpenProfile={
        question.anonymous ? undefined : () => pushScreen('Profile', { id: question.id_user })
      }
    >
      <Tap
        onPress={() => pushScreen('Profile', { id: question.id_else_user })}
        style={[styles.receiver, { backgroundColor: colors.tint }]}
      >
        <Face picture={question.profileImgElseUser} size={25} />
        <Words lines={1} style={[styles.name, { color: colors.secondTextColor }]}>
          {question.pseudoElseUser}
        </Words>
        <Words lines={1} style={[styles.waits, { color: colors.quiet }]}>
          {waiting}
        </Words>
      </Tap>
    </QuestionRow>
  );
}

const styles = StyleSheet.create({
  receiver: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    gap: 6,
    height: 37,
    marginTop: 10,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: 19,
  },
  name: { ...fonts.semi, fontSize: 13, lineHeight: 18, flexShrink: 1 },
  waits: { ...fonts.regular, fontSize: 13, lineHeight: 18, flexShrink: 0 },
});
