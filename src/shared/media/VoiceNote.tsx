import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { inRow } from '../ui/inRow';
import { Motion } from '../ui/Motion';
import { RoundButton } from '../ui/RoundButton';
import { Text } from '../ui/Text';
import { useColors } from '../ui/theme';
import { useTexts } from '../words/texts';
import { Media } from './texts';
import type { Recorder } from './useRecorder';
import { secondsOf, VoiceClip } from './VoiceClip';
import type { VoiceMeter } from './voiceMeter';

export interface VoiceNoteProps {
  recorder: Recorder;
  /** It is being sent: it can't be thrown away. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The voice as it is recorded, and then to be heard or thrown away before it is sent. */
export function VoiceNote({ recorder, disabled, style }: VoiceNoteProps) {
  const texts = useTexts(Media);
  const { clip, recording, meter } = recorder;
  if (recording) return <Listening meter={meter} style={style} />;
  if (!clip) return null;
  return (
    <View style={[styles.row, style]}>
      <VoiceClip source={clip.uri} length={clip.milliseconds / 1000} style={styles.clip} />
      <RoundButton
        icon="close"
        label={texts.removeClip}
        disabled={disabled}
        onPress={recorder.discard}
      />
    </View>
  );
}

function Listening({ meter, style }: { meter: VoiceMeter; style?: StyleProp<ViewStyle> }) {
  const colors = useColors();
  const texts = useTexts(Media);
  const { milliseconds, levels } = meter.useHeard();

  return (
    // Not a `status`: the microphone would hear it said.
    <View
      role="timer"
      aria-label={texts.recording}
      style={[
        styles.row,
        styles.listening,
        { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
        style,
      ]}
    >
      <Motion motion="pulse" style={[styles.dot, { backgroundColor: colors.danger }]} />
      <Text weight="semi" style={styles.time}>
        {secondsOf(milliseconds / 1000)}
      </Text>
      <View style={styles.levels}>
        {levels.map((level, place) => (
          <View
            key={place}
            style={[
              styles.level,
              { height: 3 + Math.sqrt(level) * 23, backgroundColor: colors.active },
            ]}
          />
        ))}
      </View>
      <Text size="date" color="quiet" numberOfLines={1} style={styles.hint}>
        {texts.slide}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  clip: { flex: 1, maxWidth: 240 },
  listening: { gap: 10, height: 45, paddingHorizontal: 14, borderRadius: 15 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  time: { minWidth: 30 },
  levels: { ...inRow(2), overflow: 'hidden', flexShrink: 1 },
  level: { width: 3, borderRadius: 1.5 },
  hint: { marginLeft: 'auto', flexShrink: 0 },
});
