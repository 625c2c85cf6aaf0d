import { StyleSheet } from 'react-native';
import { ScrollView } from '../ui/Scroll';
import { AttachedGif, AttachedMedia, AttachedSound } from './Attached';
import type { UnsentMessage } from './unsent';

/** What goes along with the words; each part can be taken away again. */
export function Added({ message, change }: Pick<UnsentMessage, 'message' | 'change'>) {
  const { photo, gif, sound } = message;
  if (!(photo ?? gif ?? sound)) return null;
  return (
    <ScrollView horizontal style={styles.added} contentContainerStyle={styles.row}>
      {photo && (
        <AttachedMedia
          media={photo}
          onRemove={() => change({ photo: null })}
          style={styles.picture}
        />
      )}
      {gif && (
        <AttachedGif
          gif={gif}
          onRemove={() => change({ gif: null })}
          style={[styles.picture, { width: Math.min(200, 120 * gif.ratio) }]}
        />
      )}
      {sound && <AttachedSound sound={sound} onRemove={() => change({ sound: null })} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Above a keyboard there may be room for the upper part alone, where the crosses are.
  added: { flexGrow: 0, flexShrink: 1, minHeight: 44, margin: 8, borderRadius: 15 },
  row: { alignItems: 'flex-start', gap: 8 },
  picture: { width: 120, height: 120 },
});
