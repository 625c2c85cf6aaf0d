import { StyleSheet, View } from 'react-native';
import { AttachedGif, AttachedMedia } from '../../shared/media/Attached';
import { VoiceNote } from '../../shared/media/VoiceNote';
import type { Media } from '../../platform/media.types';
import { replaced, withPhotosNumber } from './form';
import { PhotoDuel } from './PhotoDuel';
import { PollAnswers } from './PollAnswers';
import { Reactions } from './Reactions';
import type { useNewContent } from './useNewContent';

interface BodyProps {
  content: ReturnType<typeof useNewContent>;
  onEmojis: () => void;
  loadingEmojis: boolean;
}

/** What stands below the text, by the kind of the content, in line with it as on a card. */
export function Body({ content, onEmojis, loadingEmojis }: BodyProps) {
  const { form, change, attachment, voice, busy } = content;
  const { kind, gif } = form;

  return (
    <View style={styles.body}>
      {kind === 'poll' && (
        <PollAnswers
          answers={form.answers}
          editable={!busy}
          onChange={(answers) => change({ answers })}
        />
      )}
      {kind === 'poll_photos' && (
        <PhotoDuel
          photos={form.photos}
          photosNumber={form.photosNumber}
          disabled={busy}
          onChoose={(place, photo) =>
            change(({ photos }) => ({ photos: replaced(photos, place, photo) }))
          }
          onNumber={(photosNumber) => change((now) => withPhotosNumber(now, photosNumber))}
        />
      )}
      {kind !== 'poll_photos' && attachment.media && (
        <AttachedMedia
          media={attachment.media}
          preparing={attachment.preparing}
          onRemove={attachment.remove}
          disabled={busy}
          style={[styles.media, { aspectRatio: ratioOf(attachment.media) }]}
        />
      )}
      {kind === 'opinion' && (
        <>
          {gif && (
            <AttachedGif
              gif={gif}
              onRemove={() => change({ gif: null })}
              disabled={busy}
              style={[styles.media, { aspectRatio: gif.ratio }]}
            />
          )}
          {!voice.recording && <VoiceNote recorder={voice} disabled={busy} />}
          <Reactions
            reaction={form.reaction}
            busy={loadingEmojis}
            disabled={busy}
            onPress={onEmojis}
          />
        </>
      )}
    </View>
  );
}

/** Some phones don't tell the size of what was picked. */
function ratioOf({ width, height }: Media): number {
  return width && height ? width / height : 1;
}

const styles = StyleSheet.create({
  body: { gap: 10, marginTop: 6, marginLeft: 70, marginRight: 15 },
  media: { alignSelf: 'flex-start', maxWidth: '100%', height: 240 },
});
