import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { inRow } from '../ui/inRow';
import { ProgressLine } from '../ui/ProgressBar';
import { RoundButton } from '../ui/RoundButton';
import { Text } from '../ui/Text';
import { useTexts } from '../words/texts';
import type { Sending } from '../ask/sending';
import { Media } from './texts';

interface SendingBarProps {
  /** null: there is nothing to show. */
  sending: Sending | null;
  /** On a ground of its own. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** How far something has come on its way, and the way to stop it. What is quick goes without. */
export function SendingBar({ sending, ...look }: SendingBarProps) {
  return sending && <Bar sending={sending} {...look} />;
}

function Bar({ sending, color, style }: SendingBarProps & { sending: Sending }) {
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
        <Text size="username" color="quiet" style={color !== undefined && { color }}>
          {label}
        </Text>
        <ProgressLine share={share ?? 1} label={texts.sending} color={color} />
      </View>
      <RoundButton
        icon="close"
        label={texts.giveUp}
        color={color}
        busy={share === null}
        onPress={sending.giveUp}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: inRow(4),
  progress: { flex: 1, gap: 6 },
});
