import { useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { inRow } from '../ui/inRow';
import { Main } from '../words/common';
import { Tap, Words } from '../ui/Light';
import { Moving } from '../ui/Moving';
import { Icon } from '../ui/pictures/Icon';
import { Spinner } from '../ui/Spinner';
import { sizes, fonts } from '../ui/Text';
import { useColors } from '../ui/theme';
import { showToast } from '../ui/Toast';
import { section, textsNow, useTexts } from '../words/texts';
import { SoundBars } from './SoundBars';
import { useClip } from './useClip';

export interface VoiceClipProps {
  /** The address of the clip, or of a file on the device. */
  source: string;
  /** Seconds, where they are known before it plays: they show at rest too. */
  length?: number;
  /** The content's own colour, in place of the app's. */
  color?: string;
  /** It plays at its own speed alone. */
  steady?: boolean;
  /** In a chat: a mere outline once it has been heard. */
  heard?: boolean;
  onHeard?: () => void;
  onHold?: () => void;
  /** Width, margins. */
  style?: StyleProp<ViewStyle>;
}

/** A voice to listen to, mostly at three speeds. It ends when its place goes to another clip. */
export function VoiceClip(props: VoiceClipProps) {
  return <Clip {...props} key={props.source} />;
}

function Clip({ source, length, color, steady, heard, onHeard, onHold, style }: VoiceClipProps) {
  const texts = useTexts(Voice);
  const colors = useColors();
  const ink = heard ? colors.active : 'white';
  const clip = useClip(source, {
    length,
    onFailed: () => showToast(textsNow(Main).unableToReadAudio),
  });
  const playing = clip.status === 'playing';
  const tellHeard = useEffectEvent(() => onHeard?.());
  useEffect(() => (playing ? () => tellHeard() : undefined), [playing]);

  return (
    <Gradient
      colors={heard ? nothing : color ? [color, color] : voiceGradient}
      angle={90}
      style={[styles.clip, heard && { borderWidth: 1, borderColor: ink }, style]}
    >
      {playing && (
        <Moving
          over={250}
          pace="even"
          style={[styles.heard, { transform: [{ translateX: `${(clip.share - 1) * 100}%` }] }]}
        />
      )}
      <Tap
        label={clip.status === 'idle' ? texts.listen : texts.stopListening}
        onPress={clip.toggle}
        onHold={onHold}
        style={styles.play}
      >
        {clip.status === 'loading' ? (
          <Spinner size={20} color={ink} style={styles.spinner} />
        ) : (
          <Icon name={playing ? 'stop' : 'play'} size={24} color={ink as 'white'} />
        )}
        <SoundBars playing={playing} color={ink} />
        {(playing || length !== undefined) && clip.length > 0 && (
          <Words style={[styles.length, { color: ink }]}>{secondsOf(clip.length)}</Words>
        )}
      </Tap>
      {playing && !steady && (
        <Tap label={`${texts.speed} ${clip.rate}x`} onPress={clip.nextRate} style={styles.speed}>
          <Words style={[styles.rate, { color: ink }]}>{`${clip.rate}x`}</Words>
        </Tap>
      )}
    </Gradient>
  );
}

const Voice = section(
  {
    listen: 'Écouter le vocal',
    stopListening: 'Arrêter le vocal',
    speed: 'Vitesse de lecture',
  },
  {
    listen: 'Play the voice message',
    stopListening: 'Stop the voice message',
    speed: 'Playback speed',
  },
);

/** "1s" at least. */
export function secondsOf(seconds: number): string {
  return `${Math.max(1, Math.round(seconds))}s`;
}

const nothing = ['transparent', 'transparent'] as const;
const voiceGradient = ['rgb(170,0,132)', 'rgb(120,0,132)'] as const;

const styles = StyleSheet.create({
  clip: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 160,
    height: 45,
    borderRadius: 15,
    overflow: 'hidden',
  },
  heard: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,.2)' },
  play: { flex: 1, ...inRow(6), alignSelf: 'stretch', paddingLeft: 8 },
  spinner: { marginVertical: 0, marginHorizontal: 2 },
  length: { ...sizes.date, ...fonts.semi },
  // The pill is small, its touch area isn't.
  speed: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 8 },
  rate: {
    ...sizes.story,
    ...fonts.semi,
    paddingVertical: 3,
    paddingHorizontal: 5,
    borderRadius: 10,
    backgroundColor: 'rgba(160,120,170,.3)',
    overflow: 'hidden',
  },
});
