import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { ProgressLine } from '../ui/ProgressBar';
import { RoundButton } from '../ui/RoundButton';
import { Text } from '../ui/Text';
import { useTexts } from '../words/texts';
import { Media } from './texts';
import type { Sending } from './useSending';

/** How far an upload has come, and the way to stop it. */
export function SendingBar({ sending, style }: { sending: Sending; style?: StyleProp<ViewStyle> }) {
  const texts = useTexts(Media);
  const { share } = sending;
  if (share === null) return null;
  return (
    <View style={[styles.bar, style]}>
      <View style={styles.progress}>
        <Text size="username" color="quiet">
          {`${texts.sending} ${Math.round(share * 100)}${texts.percent}`}
        </Text>
        <ProgressLine share={share} label={texts.sending} />
      </View>
      {/* Once all is sent, the service may have taken it. */}
      <RoundButton
        icon="close"
        label={texts.giveUp}
        disabled={share === 1}
        onPress={sending.giveUp}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  progress: { flex: 1, gap: 6 },
});
