import { useRef, useState } from 'react';
import type { TextInput, TextStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { AttachedGif, AttachedMedia } from '../../app/media/Attached';
import type { Gif } from '../../app/media/gifs';
import { RecordButton } from '../../app/media/RecordButton';
import { voiceFile } from '../../app/media/sentFiles';
import { Suggestions } from '../../app/media/Suggestions';
import { useAttachment } from '../../app/media/useAttachment';
import { useRecorder } from '../../app/media/useRecorder';
import { useSending } from '../../app/media/useSending';
import { useSuggestions } from '../../app/media/useSuggestions';
import { VoiceNote } from '../../app/media/VoiceNote';
import type { Read } from '../../app/net/shapes';
import type { Fields } from '../../app/net/requests';
import { percentEncoded, postForm, postUpload } from '../../app/net/requests';
import { openSheet } from '../../app/sheets/openSheet';
import { Main } from '../../app/texts';
import { Input } from '../../app/ui/Input';
import { mentionsIn } from '../../app/ui/links';
import { RoundButton } from '../../app/ui/RoundButton';
import { Text } from '../../app/ui/Text';
import { showToast } from '../../app/ui/Toast';
import { useColors } from '../../app/ui/theme';
import { useTexts } from '../../app/ui/texts';
import { Posted } from './comment';
import { WritingBar as Texts } from './texts';

interface WritingBarProps {
  /** What to write. */
  label: string;
  /** Something to know before it is sent. */
  notice?: string | null;
  /** Answers to a question are mere words. */
  wordsOnly?: boolean;
  /** Where it goes; `text` is ready to travel. */
  request: (text: string) => { path: string; fields: Fields };
  onPosted: (written: { text: string; gif: string | null }, posted: Read<typeof Posted>) => void;
}

/** The bar below comments: words with a voice, a photo and a GIF, all of it in one go. */
export function WritingBar({ label, notice, wordsOnly, request, onPosted }: WritingBarProps) {
  const colors = useColors();
  const main = useTexts(Main);
  const texts = useTexts(Texts);
  const field = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const [gif, setGif] = useState<Gif | null>(null);
  const photo = useAttachment();
  const sending = useSending();
  const busy = sending.share !== null;
  const voice = useRecorder({ sending: busy });
  const suggesting = useSuggestions({ text, setText, field });

  async function send() {
    const { path, fields } = request(wordsOnly ? text : percentEncoded(text));
    const mentions = mentionsIn(text);
    const reply = await sending.run((follow) =>
      wordsOnly
        ? postForm({ path, fields, shape: Posted })
        : postUpload({
            ...follow,
            path,
            fields: {
              ...fields,
              userIdentify: mentions.length ? mentions.join(',') : undefined,
              gif: gif?.url,
            },
            files: {
              media: photo.media ?? undefined,
              audio: voice.clip ? voiceFile(voice.clip) : undefined,
            },
            shape: Posted,
          }),
    );
    if (reply?.outcome === 'done') {
      onPosted({ text, gif: gif?.url ?? null }, reply.data);
      setText('');
      setGif(null);
      photo.remove();
      voice.discard();
      suggesting.clear();
    } else if (reply) {
      showToast((reply.outcome === 'refused' && reply.error) || main.errorOccured);
    }
  }

  const ready = Boolean(text.trim() || gif || photo.media || voice.clip) && !voice.recording;
  const tool = { size: 24, color: colors.quiet, disabled: busy };

  return (
    <View
      style={[
        styles.bar,
        { borderTopColor: colors.borderColor, backgroundColor: colors.backgroundColor },
      ]}
    >
      {!wordsOnly && <Suggestions of={suggesting} />}
      {notice && (
        <Text size="date" color="quiet" center style={styles.notice}>
          {notice}
        </Text>
      )}
      {(photo.media || gif) && (
        <View style={styles.pictures}>
          {photo.media && (
            <AttachedMedia
              media={photo.media}
              onRemove={photo.remove}
              disabled={busy}
              style={styles.picture}
            />
          )}
          {gif && (
            <AttachedGif
              gif={gif}
              onRemove={() => setGif(null)}
              disabled={busy}
              style={styles.picture}
            />
          )}
        </View>
      )}
      {!wordsOnly && <VoiceNote recorder={voice} disabled={busy} style={styles.voice} />}
      <View style={styles.row}>
        {!wordsOnly && (
          <>
            {!photo.media && (
              <RoundButton
                {...tool}
                icon="image-plus"
                label={texts.addPhoto}
                onPress={photo.choose}
              />
            )}
            <RoundButton
              {...tool}
              icon="file-gif-box"
              label={texts.addGif}
              onPress={() => openSheet('modalGifs', { onPick: setGif })}
            />
            <RecordButton {...tool} recorder={voice} />
          </>
        )}
        <View style={[styles.field, { backgroundColor: colors.borderColor }]}>
          <Input
            ref={field}
            multiline
            label={label}
            value={text}
            onChangeText={wordsOnly ? setText : suggesting.write}
            editable={!busy}
            style={styles.input}
          />
        </View>
        {(ready || busy) && (
          <RoundButton
            icon="send"
            label={main.send}
            ground="gradient"
            disc={40}
            size={20}
            color="white"
            busy={busy}
            onPress={() => void send()}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, paddingBottom: 6 },
  notice: { paddingTop: 8, paddingHorizontal: 16 },
  pictures: { flexDirection: 'row', gap: 8, paddingTop: 8, paddingHorizontal: 12 },
  picture: { width: 130, height: 130 },
  voice: { marginTop: 8, marginHorizontal: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-end', paddingTop: 6, paddingHorizontal: 6 },
  field: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 44,
    marginHorizontal: 6,
    paddingHorizontal: 14,
    borderRadius: 22,
  },
  input: {
    flexGrow: 0,
    minHeight: 24,
    maxHeight: 120,
    marginVertical: 10,
    lineHeight: 22,
    fieldSizing: 'content',
  } as TextStyle,
});
