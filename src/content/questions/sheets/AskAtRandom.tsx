import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { number, record } from '../../../shared/net/shapes';
import { onceAmong } from '../../../shared/ask/onceAmong';
import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { Field } from '../../../shared/ui/Field';
import { Motion } from '../../../shared/ui/Motion';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { showToast } from '../../../shared/ui/Toast';
import { useTexts } from '../../../shared/words/texts';
import { useUnsentText } from '../../../shared/media/unsent';
import { askedAlike } from '../arrival';
import { QuestionsReceived } from '../texts';

const Sent = record({ info: number });

/** A question to members whom chance picks. */
export default function AskAtRandom({ onSent }: SheetProps<'modalAskQuestionRandom'>) {
  const main = useTexts(Main);
  const texts = useTexts(QuestionsReceived);
  const { close, busy } = useSheet();
  const [question, write, forget] = useUnsentText('at random');
  const [receivers, setReceivers] = useState(0);
  const [send] = useRequest(() => ({
    ...onceAmong(
      {
        path: '/app/contents/questions/questionsReceivedRandom.php',
        fields: { question },
        shape: Sent,
      },
      askedAlike(question),
      ({ length }) => ({ info: length }),
    ),
    sheet: 'stays',
    onDone({ info }) {
      setReceivers(info);
      if (info === 0) return showToast(texts.receivedQstNone);
      forget();
      onSent();
    },
  }));

  if (receivers > 0) {
    return (
      <SheetPanel>
        <View style={styles.sent}>
          <Motion motion="grow">
            <Icon name="check-circle" size={72} color="rgb(39,168,90)" />
          </Motion>
          <Text size="dialog" center>
            {receivers} {receivers === 1 ? texts.receivedQstOne : texts.receivedQst}
          </Text>
          <Button kind="second" label={main.close} onPress={close} />
        </View>
      </SheetPanel>
    );
  }
  return (
    <SheetPanel title={texts.sendQuestion} text={texts.sendQuestionDesc}>
      <Field
        autoFocus
        multiline
        label={texts.askQuestionPlaceholder}
        value={question}
        onChangeText={write}
        editable={!busy}
      />
      <Button
        full
        icon="shuffle-variant"
        label={main.send}
        busy={busy}
        onPress={() => (question.trim() ? void send() : showToast(texts.writeQuestion))}
        style={styles.send}
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  send: { marginTop: 12 },
  sent: { alignItems: 'center', gap: 16, paddingVertical: 24 },
});
