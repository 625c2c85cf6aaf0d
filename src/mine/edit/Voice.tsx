/*
 * Holds the spoken bio of the draft: a clip to play when there is one, otherwise a bar to record
 * one. The draft's voice is either the name of a stored file or a fresh recording, and the two
 * differ in how they are measured and removed. The recorder works on the draft's value through
 * onChange, so a finished recording brings the clip into view and its removal brings the bar back.
 */
import { StyleSheet, View } from 'react-native';
import type { Clip } from '../../platform/recording';
import { Media } from '../../shared/media/texts';
import { RecordButton } from '../../shared/media/RecordButton';
import { useRecorder } from '../../shared/media/useRecorder';
import { VoiceClip } from '../../shared/media/VoiceClip';
import { VoiceNote } from '../../shared/media/VoiceNote';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Block } from './Block';
import type { Kept } from './draft';
import { addressOf } from './Pictures';
import * as texts from './texts';

interface VoiceProps {
  voice: Kept;
  disabled: boolean;
  error?: string;
  onChange: (voice: Kept) => void;
}

/** What members say of themselves in their own voice: heard, thrown away, recorded anew. */
export function Voice({ voice, disabled, error, onChange }: VoiceProps) {
  const words = useTexts(texts.ProfileEdit);
  const main = useTexts(Main);
  const { removeClip } = useTexts(Media);
  const colors = useColors();
  // Null here means that there is no fresh recording, though a stored voice may well exist; that
  // is why the view below tests voice and not clip. The cast holds because files reach this field
  // from the recorder.
  const clip = typeof voice === 'string' ? null : (voice as Clip | null);
  // The recorder gets the value and its setter as a pair. A fresh clip is therefore removed by the
  // recorder's own discard, while a stored name, which it never sees, is cleared with
  // onChange(null).
  const recorder = useRecorder([clip, onChange]);

  return (
    <Block label={words.audioBio} error={error}>
      {voice ? (
        <View style={styles.row}>
          <VoiceClip
            source={addressOf('users/bio_audio/', voice)}
            length={clip ? clip.milliseconds / 1000 : undefined}
            style={styles.clip}
          />
          <Touchable
            accessibilityLabel={removeClip}
            disabled={disabled}
            onPress={clip ? recorder.discard : () => onChange(null)}
            style={styles.link}
          >
            <Text size="username" weight="semi" color="mainTextColor">
              {`${words.edit} / ${main.delete}`}
            </Text>
          </Touchable>
        </View>
      ) : (
        <View
          style={[
            styles.row,
            styles.bar,
            { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
          ]}
        >
          {recorder.recording ? (
            <VoiceNote recorder={recorder} style={styles.clip} />
          ) : (
            <Text size="username" color="quiet" style={styles.hint}>
              {main.holdAudio.toUpperCase()}
            </Text>
          )}
          <RecordButton recorder={recorder} disabled={disabled} color={colors.mainTextColor} />
        </View>
      )}
    </Block>
  );
}

/**
 * The bar's radius of 24 is half of the row's minimum height of 48, which rounds its ends fully.
 */
const styles = StyleSheet.create({
  row: { ...inRow(10), minHeight: 48, marginTop: 6 },
  clip: { flex: 1 },
  link: { minHeight: 44, justifyContent: 'center' },
  bar: { paddingLeft: 16, paddingRight: 4, borderRadius: 24 },
  hint: { flex: 1 },
});
