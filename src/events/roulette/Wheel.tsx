import { StyleSheet, View } from 'react-native';
import { wantsCalm } from '../../platform/reducedMotion';
import { useSteps } from '../../shared/basics/useSteps';
import { Moving } from '../../shared/ui/Moving';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { gold } from './look';

/** Clockwise, as they stand on the wheel. */
const order = [
  0, 32, 15, 19, 4, 21, 2, 25, 17, 34, 6, 27, 13, 36, 11, 30, 8, 23, 10, 5, 24, 16, 33, 1, 20, 14,
  31, 9, 22, 18, 29, 7, 28, 12, 35, 3, 26,
];
const sector = 360 / order.length;

interface WheelProps {
  size: number;
  /** Where the ball lies, at the pointer. */
  drawn: number;
  /** Where the pointer is, in degrees clockwise from the top. */
  pointer: number;
  /** Milliseconds that it turns before it gets there. */
  spins?: number;
}

/** Slows down until the number drawn is at the pointer. */
export function Wheel({ size, drawn, pointer, spins = 0 }: WheelProps) {
  const place = order.indexOf(drawn);
  const isThere = useSteps(start) > 0 || !spins || wantsCalm();
  const turn = isThere ? pointer - place * sector : pointer + 4 * 360;
  const share = size / 400;

  return (
    <View aria-hidden style={[styles.wheel, { width: size, height: size }]}>
      <Moving
        over={spins}
        pace="springy"
        style={[styles.disc, { transform: [{ rotate: `${turn}deg` }] }]}
      >
        <Picture name="rouletteWheel" size={size} />
        {order.map((number, at) => (
          <View key={number} style={[styles.ray, { transform: [{ rotate: `${at * sector}deg` }] }]}>
            <Text
              weight="bold"
              maxFontSizeMultiplier={1}
              style={[
                styles.number,
                [6, 9].includes(number) && styles.underlined,
                { marginTop: 30 * share, fontSize: 17 * share, lineHeight: 22 * share },
              ]}
            >
              {number}
            </Text>
            {at === place && (
              <View
                style={[
                  styles.ball,
                  { top: 62 * share, width: 21 * share, height: 21 * share },
                  { borderRadius: 11 * share },
                ]}
              />
            )}
          </View>
        ))}
      </Moving>
      <View style={[styles.ray, { transform: [{ rotate: `${pointer}deg` }] }]}>
        <View style={styles.pointer} />
      </View>
    </View>
  );
}

const start = [60];

const styles = StyleSheet.create({
  wheel: { pointerEvents: 'none' },
  disc: { width: '100%', height: '100%' },
  ray: { ...StyleSheet.absoluteFill, alignItems: 'center' } as object,
  number: { color: 'white' },
  underlined: { textDecorationLine: 'underline' },
  ball: {
    position: 'absolute',
    backgroundColor: 'white',
    boxShadow: '0px 2px 4px rgba(0,0,0,.4)',
  },
  pointer: {
    marginTop: -14,
    borderLeftWidth: 13,
    borderRightWidth: 13,
    borderTopWidth: 26,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderTopColor: gold,
  },
});
