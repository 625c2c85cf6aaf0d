/*
 * Sends a report in one of two ways: a touch on a reason sends its code at once, while writing
 * sends the member's own words from the button in the header. Both end in the same `report`, with
 * the same picture, so only one request has to be kept right. `isWriting` decides which of the two
 * is drawn, and `isReported` replaces the whole form with the thanks.
 */
import { useUnsentText } from '../../shared/media/unsent';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useReading } from '../../shared/media/reading';
import { SendingBar } from '../../shared/media/SendingBar';
import { useAttachment } from '../../shared/media/useAttachment';
import type { Media } from '../../platform/media.types';
import type { ScreenProps } from '../../shared/open/names';
import { useRequest } from '../../shared/ask/useRequest';
import { Main } from '../../shared/words/common';
import { Field } from '../../shared/ui/Field';
import { FormScroll } from '../../shared/ui/FormScroll';
import { tooLong } from '../../shared/words/counts';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { useHeader } from '../../shared/stack/useHeader';
import * as sections from '../texts';
import { Proof } from './Proof';
import { Reasons } from './Reasons';
import { Thanks } from './Thanks';

/** In characters. */
const longest = 255;

/** Tells the team what is wrong with something or somebody: by one touch, or in words. */
export default function ContentReport({ route }: ScreenProps<'ContentReport'>) {
  const { title, typeContent, idContent, idUser, precision, sharedMsg } = route.params;
  const texts = useTexts(sections.ContentReport);
  const main = useTexts(Main);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  // With a `precision` of 1 the reasons are never shown; otherwise the member gets here by the
  // tile "other".
  const [isWriting, setWriting] = useState(precision === 1);
  // The draft's key holds both type and id, so words begun about one thing don't turn up in the
  // report of another.
  const [words, setWords, forget] = useUnsentText(`report ${typeContent} ${idContent}`);
  const [isReported, setReported] = useState(false);
  const picture = useAttachment(useState<Media | null>(null));
  const isReading = useReading();
  // `message` is either a reason's code or the written words. A picture of the conversation goes
  // along only if the opening screen gave its address.
  const [report, isSending, sending] = useRequest((message: string) => ({
    path: '/app/contents/contentReport.php',
    fields: { idUser, idContent, typeContent, message },
    files: {
      media: picture.media ?? undefined,
      mediaMsg: sharedMsg ? { uri: sharedMsg, name: 'temp.jpg', type: 'jpeg' } : undefined,
    },
    unread: true,
    onDone() {
      // The draft is dropped only once the report has arrived; after a failure the words are still
      // there to be sent again.
      forget();
      setReported(true);
    },
  }));

  // Only written words pass these checks. The codes go straight to `report`, where the code
  // "Fake", with 4 characters, would otherwise be too short.
  function send() {
    const excess = tooLong(words, longest, language);
    // Blanks at the ends don't count towards the 5: "  ab  " counts as 2 and is turned down. What
    // is sent is `words` as typed.
    if (words.trim().length < 5) showToast(texts.carac5);
    else if (excess) showToast(excess);
    else void report(words);
  }
  // The button is there only while words are being written, since a reason sends itself, and it
  // goes once the report is in. It is also busy while a picture is still being read.
  useHeader({
    right: isWriting && !isReported && (
      <RoundButton
        icon="check"
        label={main.send}
        ground="gradient"
        disc={36}
        busy={isSending || isReading}
        onPress={send}
        style={styles.send}
      />
    ),
  });

  // Comes after all hooks, `useHeader` among them, so that the header loses its button in the same
  // drawing.
  if (isReported) return <Thanks subject={route.params} />;
  return (
    <FormScroll contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      <SendingBar sending={sending} />
      <Text size="message" center={!isWriting}>
        {`${isWriting ? texts.reportDesc1 : texts.selectCat} `}
        <Text size="message" weight="bold">
          {title}
        </Text>
        {`. ${texts.reportDesc2}`}
      </Text>
      {isWriting ? (
        <>
          {precision === 1 && <Text color="quiet">{texts.reportDesc3}</Text>}
          <Field
            multiline
            autoFocus={precision !== 1}
            label="Message"
            atMost={longest}
            value={words}
            editable={!isSending}
            onChangeText={setWords}
          />
          <Proof picture={picture} disabled={isSending} />
        </>
      ) : (
        <>
          <Proof picture={picture} disabled={isSending} />
          <Reasons
            isSending={isSending || isReading}
            onChoose={report}
            onOther={() => setWriting(true)}
          />
        </>
      )}
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  send: { marginRight: 8 },
  page: { gap: 16, paddingTop: 12, paddingHorizontal: 16 },
});
