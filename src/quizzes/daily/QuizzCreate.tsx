import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { AttachedMedia } from '../../shared/media/Attached';
import { useReading } from '../../shared/media/reading';
import { SendingBar } from '../../shared/media/SendingBar';
import { useAttachment } from '../../shared/media/useAttachment';
import { session } from '../../shared/net/session';
import { record, text } from '../../shared/net/shapes';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { FormScroll } from '../../shared/ui/FormScroll';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Ground } from '../Ground';
import { QuizButton } from '../QuizButton';
import { answerNames, answersOf, fourAnswers, titled } from '../records';
import { useDraft } from '../useDraft';
import { daily } from './look';
import { path } from './records';
import * as texts from './texts';

const Written = record({ category: text, question: text, ...fourAnswers });

/** Members write questions for the day's quiz; the staff reads them first. */
export default function QuizzCreate() {
  const words = useTexts(texts.QuizzCreate);
  const main = useTexts(Main);
  const navigation = useNavigation();
  const [step, setStep] = useState<'write' | 'mark' | 'sent'>('write');
  const { fields, photo, change, attach, unsent } = useDraft('daily question', Written);
  const { category, question } = fields;
  const answers = answersOf(fields);
  const [good, setGood] = useState(0);
  const places = useRef<(TextInput | null)[]>([]);
  const isReading = useReading();
  const picture = useAttachment([photo, (next) => attach({ photo: next })]);

  function writeAgain() {
    setStep('write');
    setGood(0);
  }
  // The way back leads to what is written before it leads out.
  useLeaveGuard(step === 'mark' ? writeAgain : null);

  const [send, isSending, sending] = useRequest(() => ({
    path,
    fields: { type: 'sendQuizz', ...fields, goodAnswer: good },
    files: { media: photo ?? undefined },
    onDone() {
      unsent.clear();
      setStep('sent');
    },
    onRefused: writeAgain,
    onFailed: writeAgain,
  }));

  function goOn() {
    const missing = answers.findIndex((answer) => !answer.trim());
    if (!category) showToast(words.selectCat);
    else if (missing >= 0) showToast(`${words.answerMin} ${missing + 1}`);
    else if (!question.trim()) showToast(words.questionMin);
    else setStep('mark');
  }

  const buttons = {
    write: (
      <QuizButton kind={daily} label={main.next} busy={isReading || isSending} onPress={goOn} />
    ),
    mark: (
      <QuizButton
        kind={daily}
        label={main.send}
        busy={isSending}
        disabled={good === 0}
        onPress={() => void send()}
      />
    ),
    sent: <QuizButton kind={daily} label={main.close} onPress={navigation.goBack} />,
  };

  return (
    <Ground kind={daily} title={words.title} foot={buttons[step]}>
      <FormScroll contentContainerStyle={styles.page}>
        {step === 'write' && (
          <>
            <Text center color="white">
              {words.quizzInfo}
            </Text>
            {photo && (
              <AttachedMedia
                media={photo}
                disabled={isSending}
                onRemove={picture.remove}
                style={styles.picture}
              />
            )}
            <QuizButton
              dark
              kind={daily}
              icon="format-list-bulleted"
              label={category ? titled(category) : words.chooseCat}
              disabled={isSending}
              onPress={() =>
                openSheet('modalVQuizCategory', {
                  chosen: category,
                  onPick(picked) {
                    change({ category: picked });
                    showToast(`${words.cat} "${titled(picked)}" ${words.defined}`);
                  },
                })
              }
            />
            <Field
              multiline
              ground="loggedOut"
              label={words.enterQuestion}
              value={question}
              editable={!isSending}
              onChangeText={(next) => change({ question: next })}
            />
            {answers.map((answer, place) => (
              <Field
                key={place}
                ref={(field) => {
                  places.current[place] = field;
                }}
                ground="loggedOut"
                label={`${words.answer} ${place + 1}`}
                value={answer}
                editable={!isSending}
                onChangeText={(next) => change({ [answerNames[place]!]: next })}
                returnKeyType={place < 3 ? 'next' : 'done'}
                submitBehavior={place < 3 ? 'submit' : 'blurAndSubmit'}
                onSubmitEditing={() => places.current[place + 1]?.focus()}
              />
            ))}
            {!photo && (
              <Button
                kind="quiet"
                ground="loggedOut"
                icon="image-plus"
                label={words.addImage}
                disabled={isSending}
                onPress={picture.choose}
              />
            )}
          </>
        )}
        {step === 'mark' && (
          <>
            <Text size="heading" center color="white">
              {words.rightAnswer}
            </Text>
            <Text size="screen" role="heading" center color="white">
              {question}
            </Text>
            <View role="radiogroup" style={styles.answers}>
              {answers.map((answer, place) => {
                const isGood = good === place + 1;
                return (
                  <Squeeze
                    key={place}
                    role="radio"
                    aria-checked={isGood}
                    disabled={isSending}
                    onPress={() => setGood(place + 1)}
                    style={[styles.answer, isGood && styles.good]}
                  >
                    <Text size="row" style={styles.words}>
                      {answer}
                    </Text>
                    {isGood && <Icon name="check-circle" size={24} color="white" />}
                  </Squeeze>
                );
              })}
            </View>
            <SendingBar sending={sending} color="white" />
          </>
        )}
        {step === 'sent' && (
          <>
            <Icon name="check-circle" size={92} color="white" style={styles.mark} />
            <Text size="screen" role="heading" center color="white">
              {words.questionSended}
            </Text>
            <Text size="message" center color="white">
              {`${words.thanks} ${session.pseudoUserSession}, ${words.questionSendedDesc}`}
            </Text>
          </>
        )}
      </FormScroll>
    </Ground>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 12, paddingHorizontal: 16 },
  picture: { height: 150 },
  answers: { gap: 10 },
  answer: {
    ...inRow(12),
    minHeight: 58,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,.1)',
  },
  good: { backgroundColor: 'rgba(255,255,255,.4)' },
  words: { flex: 1, color: 'white' },
  mark: { alignSelf: 'center' },
});
