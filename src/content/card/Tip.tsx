import { StyleSheet } from 'react-native';
import { vibrateOnAndroid } from '../../platform/haptics';
import { writeTexts } from '../../platform/storage';
import { applyTheme } from '../../shared/ui/applyTheme';
import type { Trick } from '../../shared/state/records';
import { tipClosed } from '../../shared/state/signals';
import { Box, Tap, Words } from '../../shared/ui/Light';
import { Icon } from '../../shared/ui/pictures/Icon';
import { sizes } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import { openTrick } from '../options/openTrick';
import { Card } from './texts';

const trends = 23;
const themes = 17;

const gradients: Record<number, readonly [string, string]> = {
  22: ['rgb(70, 194, 220)', 'rgb(131, 207, 227)'],
  [trends]: ['rgb(239, 206, 101)', 'rgb(236, 190, 54)'],
};

/** Something that the app can do and the member may not know. */
export function Tip({ item }: { item: Trick }) {
  const texts = useTexts(Card);
  const { trickID, trickName, trickDesc, trickBtn } = item;
  return (
    <Gradient
      colors={gradients[trickID] ?? ['rgb(249, 0, 102)', 'rgb(64, 0, 93)']}
      angle={90}
      style={styles.tip}
    >
      <Icon name={trickID === trends ? 'trending-up' : 'lightbulb-on'} size={28} color="white" />
      <Box style={styles.column}>
        <Words style={styles.title}>{trickName}</Words>
        <Words style={styles.text}>{trickDesc}</Words>
        {trickID === themes && (
          <Box style={styles.row}>
            <Swatch theme="white" color="white" label={texts.light} />
            <Swatch theme="colored" color="rgb(34, 0, 53)" label={texts.purple} />
            <Swatch theme="black" color="rgb(21, 21, 21)" label={texts.dark} />
          </Box>
        )}
        {trickBtn !== '' && (
          <Tap style={styles.button} onPress={() => openTrick(trickID)}>
            <Words style={styles.buttonWord}>{trickBtn}</Words>
          </Tap>
        )}
      </Box>
      {trickID !== trends && (
        <Tap label={texts.closeTip} style={styles.close} onPress={() => tipClosed.send()}>
          <Icon name="close" size={20} color="white" />
        </Tap>
      )}
    </Gradient>
  );
}

interface SwatchProps {
  theme: string;
  color: string;
  label: string;
}

function Swatch({ theme, color, label }: SwatchProps) {
  return (
    <Tap
      label={label}
      style={[styles.swatch, { backgroundColor: color }]}
      onPress={() => {
        vibrateOnAndroid(1);
        applyTheme(theme);
        void writeTexts({ theme });
      }}
    />
  );
}

const styles = StyleSheet.create({
  tip: {
    flexDirection: 'row',
    gap: 12,
    width: '95%',
    marginHorizontal: 'auto',
    marginBottom: 12,
    padding: 16,
    borderRadius: 15,
  },
  column: { flex: 1, flexShrink: 1, paddingRight: 24 },
  title: { ...sizes.heading, color: 'white' },
  text: { ...sizes.card, marginTop: 4, color: 'white' },
  row: { flexDirection: 'row', gap: 12, marginTop: 12 },
  swatch: { width: 44, height: 44, borderWidth: 2, borderColor: 'white', borderRadius: 22 },
  button: {
    alignSelf: 'flex-start',
    height: 40,
    marginTop: 12,
    paddingHorizontal: 20,
    borderRadius: 20,
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  buttonWord: { ...sizes.name, color: 'rgb(119, 16, 128)' },
  close: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
