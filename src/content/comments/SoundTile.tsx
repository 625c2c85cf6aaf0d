import { StyleSheet } from 'react-native';
import { SoundBars } from '../../app/media/SoundBars';
import { useClip } from '../../app/media/useClip';
import { useStore } from '../../app/store/store';
import { Main } from '../../app/texts';
import { Tap } from '../../app/ui/Light';
import { Sign } from '../../app/ui/Sign';
import { showToast } from '../../app/ui/Toast';
import { textsNow } from '../../app/ui/texts';
import { Gradient } from '../../platform/Gradient';

/** A sound of the sound box that came with a comment. */
export function SoundTile({ id }: { id: string }) {
  const sound = useStore((state) => state.mainReducer.soundsBox.find((each) => each.id === id));
  return <Tile key={id} source={sound?.url ?? ''} title={sound?.title ?? ''} />;
}

function Tile({ source, title }: { source: string; title: string }) {
  const clip = useClip(source, {
    onFailed: () => showToast(textsNow(Main).unableToReadAudio),
  });
  const playing = clip.status === 'playing';
  return (
    <Tap label={title} selected={playing} onPress={clip.toggle} style={styles.touch}>
      <Gradient colors={['#d0186c', '#8e1069']} angle={135} style={styles.tile}>
        {playing ? <SoundBars playing /> : <Sign name="play" style={styles.sign} />}
      </Gradient>
    </Tap>
  );
}

const styles = StyleSheet.create({
  touch: { alignSelf: 'flex-start', marginTop: 8 },
  tile: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  sign: { fontSize: 32, lineHeight: 32, color: 'white' },
});
