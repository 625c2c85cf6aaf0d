import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { Drawn } from '../../shared/ui/Drawn';
import { Motion } from '../../shared/ui/Motion';
import { Photo } from '../../shared/ui/Photo';
import type { Kind } from '../kinds';

interface EmblemProps {
  kind: Kind;
  /** The cover of a song, once it is known. */
  cover?: string | null;
}

/** What stands above a question: a head that thinks, or a record that turns. */
export function Emblem({ kind, cover }: EmblemProps) {
  const isRecord = kind.key === 'blindtest';
  return (
    <View aria-hidden style={styles.ring}>
      {isRecord ? (
        <Motion motion="spin" style={[styles.disc, styles.record]}>
          <View style={styles.groove} />
          {cover ? (
            <Photo source={cover} style={styles.cover} />
          ) : (
            <View style={[styles.cover, { backgroundColor: kind.look.ground[1] }]} />
          )}
          <View style={styles.hole} />
        </Motion>
      ) : (
        <Motion motion="breathe" style={[styles.disc, styles.paper]}>
          <Drawn icon={kind.icon} size={50} color="rgb(250,96,80)" />
        </Motion>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignSelf: 'center', ...disc(118), backgroundColor: 'rgba(255,255,255,.18)' },
  disc: disc(92),
  paper: { backgroundColor: 'white', boxShadow: '0px 8px 20px rgba(130,20,30,.24)' },
  record: { backgroundColor: 'rgb(24,8,40)' },
  groove: {
    position: 'absolute',
    width: 74,
    height: 74,
    borderRadius: 37,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,.22)',
  },
  cover: { width: 42, height: 42, borderRadius: 21 },
  hole: {
    position: 'absolute',
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: 'white',
  },
});
