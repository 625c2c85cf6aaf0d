import { StyleSheet } from 'react-native';
import { session } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Face } from '../../shared/ui/Face';
import { Tap, Words } from '../../shared/ui/Light';
import { fonts, sizes } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { QuestionRow } from './QuestionRow';
import type { Question } from './records';
import { QuestionsReceived } from './texts';

/** The member asked it, and waits for the answer. */
export function SentQuestion({ question }: { question: Question }) {
  const colors = useColors();
  const { anonymous } = useTexts(Main);
  const { waiting } = useTexts(QuestionsReceived);
  const { pseudoUserSession: pseudo } = session;
  const ownPicture = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);

  return (
    <QuestionRow
      question={question}
      colors={colors}
      name={question.anonymous ? `${pseudo} (${anonymous})` : pseudo}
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
    ...inRow(6),
    alignSelf: 'flex-start',
    maxWidth: '100%',
    height: 37,
    marginTop: 10,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: 19,
  },
  name: { ...sizes.username, ...fonts.semi, flexShrink: 1 },
  waits: { ...sizes.username, flexShrink: 0 },
});
