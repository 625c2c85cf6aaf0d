import { use } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { wantsCalm } from '../../platform/reducedMotion';
import { Box } from '../ui/Light';
import { Covered } from '../ui/Motion.types';
import { sameLook } from '../ui/sameLook';
import type { SoundBarsProps } from './SoundBars.types';
import { bars, patterns } from './SoundBars.types';

/** The picture of a sound. */
export function SoundBars({ playing, count = 9, height = 20, color = 'white' }: SoundBarsProps) {
  const moves = playing && !wantsCalm() && !use(Covered);
  return (
    <Box style={[styles.bars, { height, gap: height / 10 }]}>
      {patterns[count].map((bar, place) => (
        <Box
          key={place}
          style={[upright(height / 5, height * bars[bar].height, color), moves && dances[bar]]}
        />
      ))}
    </Box>
  );
}

const upright = sameLook((width: number, height: number, backgroundColor: string) => ({
  width,
  height,
  borderRadius: width / 2,
  backgroundColor,
}));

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
