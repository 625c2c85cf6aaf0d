import type { ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { wantsCalm } from '../../platform/reducedMotion';
import { Box } from '../ui/Light';
import type { SoundBarsProps } from './SoundBars.types';
import { bars, patterns } from './SoundBars.types';

/** The picture of a sound. */
export function SoundBars({ playing, count = 9, height = 20, color = 'white' }: SoundBarsProps) {
  const width = height / 5;
  return (
    <Box style={[styles.bars, { height, gap: width / 2 }]}>
      {patterns[count].map((bar, place) => (
        <Box
          key={place}
          style={[
            {
              width,
              height: height * bars[bar].height,
              borderRadius: width / 2,
              backgroundColor: color,
            },
            playing && !wantsCalm() && dances[bar],
          ]}
        />
      ))}
    </Box>
  );
}

const dance = ({ least, beat }: (typeof bars)['low']) =>
  ({
    animationKeyframes: [{ to: { transform: `scaleY(${least})` } }],
    animationDuration: `${beat}ms`,
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  }) as ViewStyle;

const dances = StyleSheet.create({
  low: dance(bars.low),
  middle: dance(bars.middle),
  high: dance(bars.high),
});

const styles = StyleSheet.create({ bars: { flexDirection: 'row', alignItems: 'center' } });
