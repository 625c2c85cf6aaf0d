/*
 * Lays a strip over the lower edge of the story editor: a dark fade, a sound switch where the
 * caller passes `sound`, and the publish button. It holds no state: whether the video is muted,
 * and what a tap does, come from the caller, which renders it again with the new value.
 */
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { disc } from '../../shared/ui/disc';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { brandGradient } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { StoryCreate } from './texts';

interface PublishBarProps {
  /** Of a video. */
  sound?: { muted: boolean; toggle: () => void };
  /**
   * Handed to the button as it is. Nothing here holds back a second tap, so the caller has to.
   */
  onPublish: () => void;
}

export function PublishBar({ sound, onPublish }: PublishBarProps) {
  const texts = useTexts(StoryCreate);
  return (
    <View style={styles.bottom}>
      <Gradient colors={shade} style={styles.shade} />
      {sound && (
        <RoundButton
          icon={sound.muted ? 'volume-off' : 'volume-high'}
          label={sound.muted ? texts.unmute : texts.mute}
          color="white"
          ground="shade"
          disc={44}
          onPress={sound.toggle}
        />
      )}
      <Squeeze onPress={onPublish} style={styles.publish}>
        <Text size="button" style={styles.word}>
          {texts.publish}
        </Text>
        <View style={styles.disc}>
          <Gradient colors={brandGradient} angle={135} style={styles.check}>
            <Icon name="check" size={28} color="white" />
          </Gradient>
        </View>
      </Squeeze>
    </View>
  );
}

/**
 * Both stops are one colour and differ in opacity alone, so the fade keeps its hue from clear to
 * 55 per cent.
 */
const shade = ['rgba(26,6,36,0)', 'rgba(26,6,36,.55)'] as const;

/**
 * `marginLeft: 'auto'` takes all the free room, so the publish button stays at the right even
 * without a sound button. `box-none` lets touches between the buttons through to the layers
 * beneath.
 */
const styles = StyleSheet.create({
  bottom: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingBottom: 16,
    pointerEvents: 'box-none',
  },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 130, pointerEvents: 'none' },
  publish: { ...inRow(12), marginLeft: 'auto' },
  word: { color: 'white', ...textShadow(0, 1, 4, 'rgba(26,6,36,.6)') },
  disc: { ...disc(60), backgroundColor: 'white', boxShadow: '0px 8px 20px rgba(40,0,60,.35)' },
  check: disc(44),
});
