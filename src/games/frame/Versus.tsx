import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import type { Player } from '../handOver';

interface VersusProps {
  text: string;
  me: Player;
  other: Player;
  /** Theirs, in that order. */
  colors: readonly [string, string];
  /** Behind words. */
  ink: string;
}

/** Presents the two to each other. */
export function Versus({ text, me, other, colors: [own, others], ink }: VersusProps) {
  return (
    <View style={styles.middle}>
      <Motion motion="fade" style={[styles.pill, { backgroundColor: ink }]}>
        <Text role="status" size="screen" center numberOfLines={2}>
          {text}
        </Text>
      </Motion>
      <View style={styles.players}>
        <Motion motion="grow" style={[styles.face, { backgroundColor: own }]}>
          <Face picture={me.profileImg} size={110} />
        </Motion>
        <Motion motion="grow" style={styles.versus}>
          <Text style={[styles.sign, { color: ink }]}>VS</Text>
        </Motion>
        <Motion motion="grow" style={[styles.face, { backgroundColor: others }]}>
          <Face picture={other.profileImg} size={110} />
        </Motion>
      </View>
    </View>
  );
}

/** The ground of that page: each has half of it, in their colour. */
export function Halves({ colors: [own, other] }: Pick<VersusProps, 'colors'>) {
  return (
    <View aria-hidden style={styles.ground}>
      <View style={styles.slant}>
        <View style={[styles.half, { backgroundColor: own }]} />
        <View style={styles.line} />
        <View style={[styles.half, { backgroundColor: other }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 56, paddingBottom: 60 },
  pill: { maxWidth: '90%', paddingHorizontal: 24, paddingVertical: 12, borderRadius: 26 },
  players: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  face: { padding: 5, borderRadius: 60 },
  versus: {
    ...disc(60),
    marginHorizontal: 7,
    backgroundColor: 'white',
    boxShadow: '0px 0px 0px 8px rgba(255,255,255,.2)',
  },
  sign: { fontSize: 24, lineHeight: 30, fontFamily: 'SignikaNegative-Bold' },
  ground: { ...StyleSheet.absoluteFill, alignItems: 'center', overflow: 'hidden' } as object,
  slant: {
    position: 'absolute',
    top: '-20%',
    bottom: '-20%',
    flexDirection: 'row',
    transform: [{ rotate: '9deg' }],
  },
  half: { width: 900, opacity: 0.36 },
  line: { width: 3, backgroundColor: 'rgba(255,255,255,.85)' },
});
