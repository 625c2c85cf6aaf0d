import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { ProgressLine } from '../ui/ProgressBar';
import { RoundButton } from '../ui/RoundButton';
import { Text } from '../ui/Text';
import { useTexts } from '../words/texts';
import type { Sending } from './sending';
import { Media } from './texts';

interface SendingBarProps {
  sending: Sending;
  style?: StyleProp<ViewStyle>;
}

/** How far something has come on its way, and the way to stop it. What is quick goes without. */
export function SendingBar({ sending, style }: SendingBarProps) {
  const texts = useTexts(Media);
  const share = sending.useShare();
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), 700);
    return () => clearTimeout(timer);
  }, []);
  if (!isLong) return null;

  const label =
    share === null
      ? texts.stopping
      : share < 1
        ? `${texts.sending} ${Math.round(share * 100)}${texts.percent}`
        : texts.almostSent;
  return (
    <View style={[styles.bar, style]}>
      <View style={styles.progress}>
        <Text size="username" color="quiet">
          {label}
        </Text>
        <ProgressLine share={share ?? 1} label={texts.sending} />
      </View>
      <RoundButton
        icon="close"
        label={texts.giveUp}
        busy={share === null}
        onPress={sending.giveUp}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  progress: { flex: 1, gap: 6 },
});
