import type { ReactNode } from 'react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInput, TextStyle } from 'react-native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Reply } from '../net/requests';
import { pushScreen } from '../open/navigation';
import { openSheet } from '../open/openSheet';
import { Main } from '../words/common';
import { Calm } from '../ui/Calm';
import { Input } from '../ui/Input';
import { keepsKeyboard } from '../ui/keepsKeyboard';
import { RoundButton } from '../ui/RoundButton';
import { Text } from '../ui/Text';
import { useColors } from '../ui/theme';
import { useTexts } from '../words/texts';
import { Added } from './Added';
import { chooseMedia } from './chooseMedia';
import type { Gif } from './gifs';
import { useReading } from './reading';
import { RecordButton } from './RecordButton';
import { SendingBar } from './SendingBar';
import { Suggestions } from './Suggestions';
import { Media } from './texts';
import { useRecorder } from './useRecorder';
import type { Sending } from '../ask/sending';
import { afterFailure, startSending } from '../ask/sending';
import { useSuggestions } from './useSuggestions';
import { VoiceNote } from './VoiceNote';
import type { NewMessage } from './unsent';
import { nothing, useUnsentMessage } from './unsent';

export interface ComposerProps {
  /** What to write; it stands in the empty field. */
  label: string;
  /** Names where it is written: what isn't sent waits there until the member comes back. */
  place: string;
  /** What can go along with the words. */
  carries?: readonly ('photo' | 'voice' | 'gif' | 'sound')[];
  /** Offers members while their names are typed. */
  mentions?: boolean;
  /**
   * In a chat a text, a voice and a GIF are messages of their own, and the next one can be written
   * at once. The file of a voice is then the chat's to delete.
   */
  chat?: boolean;
  /** Something to know before it is sent. */
  notice?: string | null;
  /** The message that is answered. */
  quote?: ReactNode;
  /** Another object each time one is chosen: the field is ready for the answer at once. */
  answers?: object | null;
  onFocus?: () => void;
  onBlur?: () => void;
  /** The member has begun to write (true), or there is nothing to be sent any more. */
  onWriting?: (writing: boolean) => void;
  /** At the left end, in place of the photo button. */
  start?: ReactNode;
  /** Further buttons, beside those of `carries`. */
  tools?: ReactNode;
  /** The highest id of what stands there already. */
  newest: () => number;
  /** Outside a chat, what could not be sent is offered again. */
  onSend: (message: NewMessage, sending: Sending) => Promise<Reply>;
}

/** The bar to write in, and to add a voice, a photo, a GIF or a sound to one's words. */
export function Composer({
  label,
  place,
  carries = [],
  mentions = false,
  chat = false,
  notice,
  quote,
  answers,
  start,
  tools,
  newest,
  onFocus,
  onBlur,
  onWriting,
  onSend,
}: ComposerProps) {
  const colors = useColors();
  const main = useTexts(Main);
  const texts = useTexts(Media);
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const field = useRef<TextInput>(null);
  const { message, change, clear } = useUnsentMessage(place);
  const { text, photo, gif, sound, sending } = message;
  const [sent, setSent] = useState(0);
  const leaving = sending !== null;
  // In a chat a photo is a message of its own.
  const isWaiting = useReading() && !chat;
  const voice = useRecorder([message.voice, (clip) => change({ voice: clip })]);

  function write(next: string) {
    onWriting?.(next.trim() !== '');
    change({ text: next });
  }
  const suggesting = useSuggestions({ text, setText: write, field });

  // A voice waits no longer: the answer is given in words.
  const answer = useEffectEvent(() => {
    voice.discard();
    field.current?.focus();
  });
  useEffect(() => {
    if (answers) answer();
  }, [answers]);

  function say(said: Partial<NewMessage>) {
    setSent(sent + 1);
    if (said.text) write('');
    void onSend({ ...nothing, ...said }, startSending(null, newest()));
  }

  async function send() {
    suggesting.clear();
    if (chat) return say(voice.clip ? { voice: voice.take() } : { text });
    const attempt = startSending(message.sentAfter, newest());
    // Kept before it is sent: should the app end before the answer, the next visit looks for it
    // first.
    change({ sending: attempt, sentAfter: attempt.after });
    const reply = await onSend(message, attempt);
    if (reply.outcome === 'done') {
      setSent(sent + 1);
      voice.discard();
      clear();
    } else change({ sending: null, sentAfter: afterFailure(attempt, reply) });
  }

  async function choosePhoto() {
    const chosen = await chooseMedia();
    if (chosen) change({ photo: chosen });
  }

  const added = Boolean(photo ?? gif ?? sound ?? voice.clip);
  const ready = (text.trim() !== '' || added) && !voice.recording;
  // Beside a sentence there is no room for the buttons: in a chat they go, elsewhere they move. On a
  // small phone there is none even beside an empty line.
  const isCramped = chat ? width < 360 : text !== '' || added;
  const below = isCramped && !leaving && carries.length > 0;
  // In a chat a voice takes the place of the words, which wait for their turn.
  const spoken = chat && voice.clip !== null;
  const tool = { color: colors.mainTextColor, disabled: leaving || voice.recording };
  const buttons = (
    <>
      {!(chat && ready) && (
        <>
          {carries.includes('voice') && (
            <RecordButton {...tool} recorder={voice} disabled={leaving} />
          )}
          {carries.includes('gif') && (
            <RoundButton
              {...tool}
              icon="file-gif-box"
              label={texts.addGif}
              onPress={() =>
                openSheet('modalGifs', {
                  onPick: (picked: Gif) => (chat ? say : change)({ gif: picked }),
                })
              }
            />
          )}
          {carries.includes('sound') && (
            <RoundButton
              {...tool}
              icon="music"
              label={texts.addSound}
              onPress={() =>
                pushScreen('ModalSoundBox', {
                  onUse: (chosen) => change({ sound: chosen }),
                })
              }
            />
          )}
          {tools}
        </>
      )}
      {(ready || leaving) && (
        <RoundButton
          icon="send"
          label={main.send}
          ground="gradient"
          size={20}
          busy={leaving || isWaiting}
          onPress={() => void send()}
          style={styles.send}
        />
      )}
    </>
  );

  return (
    <View
      style={[
        styles.composer,
        { paddingBottom: Math.max(bottom, 8), backgroundColor: colors.backgroundColor },
      ]}
    >
      {mentions && <Suggestions of={suggesting} />}
      {notice && (
        <Text size="date" color="quiet" center style={styles.notice}>
          {notice}
        </Text>
      )}
      <SendingBar sending={sending} style={styles.sending} />
      <View
        style={[
          styles.bar,
          { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
        ]}
      >
        {!spoken && !voice.recording && quote}
        {!leaving && <Added message={message} change={change} />}
        {!leaving && !spoken && <VoiceNote recorder={voice} style={styles.voice} />}
        <View style={styles.row}>
          <View style={styles.start}>
            {start ??
              (carries.includes('photo') && (!photo || leaving) && (
                <RoundButton
                  icon="image-plus"
                  label={texts.addPhoto}
                  ground="gradient"
                  size={22}
                  disabled={leaving}
                  onPress={() => void choosePhoto()}
                />
              ))}
          </View>
          {spoken ? (
            <VoiceNote recorder={voice} style={styles.spoken} />
          ) : (
            <View style={styles.field}>
              <Input
                ref={field}
                multiline
                label={label}
                value={leaving ? '' : text}
                placeholder=""
                onChangeText={mentions ? suggesting.write : write}
                onFocus={onFocus}
                onBlur={() => {
                  onBlur?.();
                  onWriting?.(false);
                }}
                editable={!leaving}
                style={styles.input}
              />
              {/* A placeholder of its own would break into two lines, and make the bar higher. */}
              {text === '' && !leaving && (
                <Text
                  aria-hidden
                  size="message"
                  color="quiet"
                  numberOfLines={1}
                  style={styles.label}
                >
                  {label}
                </Text>
              )}
            </View>
          )}
          {!below && (
            <View {...keepsKeyboard} style={styles.beside}>
              {buttons}
            </View>
          )}
        </View>
        {below && (
          <View {...keepsKeyboard} style={styles.below}>
            {buttons}
          </View>
        )}
        {/* Another tool takes the place of the button that has sent it. */}
        <View style={styles.end}>
          <Calm after={sent} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { flexShrink: 1 },
  notice: { paddingVertical: 6, paddingHorizontal: 16 },
  sending: { paddingLeft: 20, paddingRight: 8 },
  bar: {
    flexShrink: 1,
    marginTop: 6,
    marginHorizontal: 10,
    paddingHorizontal: 3,
    borderRadius: 25,
  },
  voice: { marginTop: 8, marginHorizontal: 9 },
  row: { flexDirection: 'row', alignItems: 'flex-end', minHeight: 50 },
  spoken: { flex: 1, alignSelf: 'center', marginLeft: 9 },
  start: { height: 50, justifyContent: 'center' },
  field: { flex: 1, flexDirection: 'row' },
  label: {
    position: 'absolute',
    top: 13,
    left: 11,
    right: 0,
    lineHeight: 24,
    pointerEvents: 'none',
  },
  input: {
    flex: 1,
    minHeight: 50,
    maxHeight: 186,
    paddingVertical: 13,
    paddingLeft: 11,
    lineHeight: 24,
    fieldSizing: 'content',
  } as TextStyle,
  // Their drawings stand well inside their areas.
  beside: { flexDirection: 'row', marginLeft: -4, paddingVertical: 3 },
  below: { flexDirection: 'row', alignItems: 'center', paddingBottom: 3, paddingLeft: 3 },
  send: { marginLeft: 'auto' },
  end: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 60,
    height: 56,
    pointerEvents: 'box-none',
  },
});
