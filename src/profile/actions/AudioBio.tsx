import { StyleSheet } from 'react-native';
import { SoundBars } from '../../shared/media/SoundBars';
import { useClip } from '../../shared/media/useClip';
import { getMediaURL } from '../../shared/net/medias';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Moving } from '../../shared/ui/Moving';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import { Actions } from './texts';

interface AudioBioProps {
  /** The file that the profile names. */
  file: string;
  /** Of the profile, where it has one. */
  color?: string;
}

/** What a member says of themselves, in their own voice. */
export function AudioBio({ file, color }: AudioBioProps) {
  const texts = useTexts(Actions);
  const { unableToReadAudio } = useTexts(Main);
  const clip = useClip(getMediaURL('users/bio_audio/', file), {
    onFailed: () => showToast(unableToReadAudio),
  });
  const { status, share } = clip;
  const isPlaying = status === 'playing';
  const seconds = Math.round(clip.length);

  return (
    <Touchable
      accessibilityLabel={status === 'idle' ? texts.listen : texts.stop}
      aria-busy={status === 'loading'}
      hitSlop={5}
      onPress={clip.toggle}
      style={styles.area}
    >
      <Gradient
        colors={color ? [color, color] : ['rgb(170, 0, 132)', 'rgb(120, 0, 132)']}
        angle={90}
        style={styles.pill}
      >
        {isPlaying && (
          <Moving
            over={250}
            pace="even"
            style={[styles.heard, { transform: [{ translateX: `${(share - 1) * 100}%` }] }]}
          />
        )}
        {status === 'loading' ? (
          <Spinner size={18} color="white" style={styles.spinner} />
        ) : (
          <Icon name={isPlaying ? 'stop' : 'play'} size={22} color="white" />
        )}
        <SoundBars playing={isPlaying} count={13} />
        {seconds > 0 && (
          <Text size="username" weight="semi" color="white">
            {`${seconds}s`}
          </Text>
        )}
      </Gradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { alignSelf: 'flex-start' },
  pill: {
    ...inRow(6),
    width: 150,
    height: 35,
    paddingHorizontal: 8,
    borderRadius: 17.5,
    overflow: 'hidden',
  },
  heard: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.2)' },
  spinner: { marginVertical: 0, marginHorizontal: 2 },
});
