import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../../platform/Gradient';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { Orbs } from '../../../shared/ui/Orbs';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { brandGradient } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { QuestionBubble } from '../QuestionBubble';
import { shareStory } from '../shareStory';
import { QuestionsReceived } from '../texts';
import { useAnswer } from '../useAnswer';
import { AnswerField } from './AnswerField';
import { GivenAnswer } from './GivenAnswer';
import type { SheetProps } from '../../../shared/open/names';

/** A question to the member: answered here, it becomes a picture to share. */
export default function AnswerQuestion({ question }: SheetProps<'modalAnswerQuestion'>) {
  const main = useTexts(Main);
  const texts = useTexts(QuestionsReceived);
  const { bottom } = useSafeAreaInsets();
  const { busy, closeThen } = useSheet();
  const picture = useRef<View>(null);
  const card = useRef<ScrollView>(null);
  const [sharing, setSharing] = useState(false);
  const [suspect, setSuspect] = useState(question.reportWanted);
  const { written, write, given, send, remove, report } = useAnswer(question);
  const asker = question.anonymous ? main.anonymous : question.pseudo;

  const share = async () => {
    setSharing(true);
    await shareStory(picture);
    setSharing(false);
  };

  return (
    <View
      role="dialog"
      aria-label={`${texts.answerTo} ${asker}`}
      style={[styles.sheet, { paddingBottom: Math.max(bottom, 16) }]}
    >
      {given === null && !busy && (
        <View style={styles.bar}>
          <Button
            small
            kind="second"
            icon="flag-outline"
            label={main.report}
            onPress={closeThen(() => report(texts.reportedQuestion))}
          />
          <Button
            small
            danger
            kind="second"
            icon="trash-can-outline"
            label={main.delete}
            onPress={closeThen(remove)}
          />
        </View>
      )}
      <ScrollView
        ref={card}
        // The keyboard leaves less room: the field stays in sight, whatever the question's length.
        onLayout={() => card.current?.scrollToEnd({ animated: false })}
        style={styles.card}
      >
        <View ref={picture} collapsable={false}>
          <Gradient colors={brandGradient} angle={150} style={styles.ground}>
            <Orbs on="banner" />
            <View style={busy && styles.unseen}>
              <QuestionBubble
                picture={question.anonymous ? null : question.profile_img}
                name={asker}
              >
                <Text
                  size={question.question.length > 140 ? 'heading' : 'dialog'}
                  center
                  style={styles.question}
                >
                  {withoutLoneSigns(question.question)}
                </Text>
              </QuestionBubble>
              {given !== null ? (
                <GivenAnswer text={given} />
              ) : suspect ? (
                <View style={styles.suspect}>
                  <Text weight="medium" center color="white">
                    {texts.reportQst}
                  </Text>
                  <Button
                    ground="loggedOut"
                    label={texts.yes}
                    onPress={closeThen(() => report(texts.reported))}
                  />
                  <Button
                    ground="loggedOut"
                    kind="second"
                    label={texts.no}
                    onPress={() => setSuspect(false)}
                  />
                </View>
              ) : (
                <AnswerField
                  label={`${texts.answerTo} ${asker}...`}
                  value={written}
                  onChange={write}
                  editable={!busy}
                  onSend={send}
                />
              )}
            </View>
            {busy && (
              <View style={styles.busy}>
                <Spinner size={44} color="white" />
              </View>
            )}
          </Gradient>
        </View>
      </ScrollView>
      {given !== null && (
        <Button
          full
          busy={sharing}
          label={texts.shareStory}
          icon="instagram"
          iconAfter="snapchat"
          onPress={() => void share()}
          style={styles.share}
        />
      )}
    </View>
  );
}

/** In French a space stands before some signs, which mustn't begin a line. */
function withoutLoneSigns(text: string): string {
  return text.replace(/ (?=[?!:;»])/g, '\u00a0');
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, width: '90%', maxWidth: 420, alignSelf: 'center' },
  bar: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  card: { flexGrow: 0, flexShrink: 1, borderRadius: 20 },
  ground: { padding: 16, overflow: 'hidden' },
  question: { color: 'rgb(50,50,50)' },
  suspect: { gap: 10, marginTop: 16 },
  unseen: { opacity: 0 },
  busy: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  share: { marginTop: 12 },
});
