import { use } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { wantsCalm } from '../../platform/reducedMotion';
import { Covered } from '../ui/Motion.types';
import type { SoundBarsProps } from './SoundBars.types';
import { bars, patterns } from './SoundBars.types';

export function SoundBars({ playing, count = 9, height = 20, color = 'white' }: SoundBarsProps) {
  const moves = playing && !wantsCalm() && !use(Covered);
  const width = height / 5;
  return (
    <View style={[styles.bars, { height, gap: width / 2 }]}>
      {patterns[count].map((bar, place) => {
        const look = {
          width,
          height: height * bars[bar].height,
          borderRadius: width / 2,
          backgroundColor: color,
        };
        // At rest a plain view is enough.
        return moves ? (
          <Animated.View key={place} style={[look, dances[bar]]} />
        ) : (
          <View key={place} style={look} />
        );
      })}
    </View>
  );
}

const dance = ({ least, beat }: (typeof bars)['low']) =>
  ({
    animationName: {
      from: { transform: [{ scaleY: 1 }] },
      to: { transform: [{ scaleY: least }] },
    },
    animationDuration: beat,
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  }) as ViewStyle;

const dances = { low: dance(bars.low), middle: dance(bars.middle), high: dance(bars.high) };

const styles = StyleSheet.create({ bars: { flexDirection: 'row', alignItems: 'center' } });
