import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { Main } from '../words/common';
import { Tap } from '../ui/Light';
import { Sign } from '../ui/Sign';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';
import { SoundBars } from './SoundBars';
import { useClip } from './useClip';

interface SoundTileProps {
  /** None: the sound box no longer holds it. */
  sound: { title: string; url: string } | undefined;
  style?: StyleProp<ViewStyle>;
}

/** A short effect of the sound box, to be heard at a touch. */
export function SoundTile({ sound, style }: SoundTileProps) {
  const clip = useClip(sound?.url ?? '', {
    onFailed: () => showToast(textsNow(Main).unableToReadAudio),
  });
  const playing = clip.status === 'playing';
  return (
    <Tap label={sound?.title ?? ''} selected={playing} onPress={clip.toggle} style={style}>
      <Gradient colors={['#d0186c', '#8e1069']} angle={135} style={styles.tile}>
        {playing ? (
          <SoundBars playing count={5} height={40} />
        ) : (
          <Sign name="play" style={styles.sign} />
        )}
      </Gradient>
    </Tap>
  );
}

const styles = StyleSheet.create({
  tile: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  sign: { fontSize: 32, lineHeight: 32, color: 'white' },
});
