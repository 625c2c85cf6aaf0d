import { StyleSheet, View } from 'react-native';
import { inRow } from '../shared/ui/inRow';
import { Bone, Skeleton } from '../shared/ui/Skeleton';
import { useColors } from '../shared/ui/theme';

/** Two contents that are still to come: one of words, one with answers. */
export function ContentSkeleton() {
  const { borderColor } = useColors();
  return (
    <Skeleton>
      <View style={[styles.card, styles.short, { borderColor }]}>
        <Words />
        <Counters />
      </View>
      <View style={[styles.card, styles.long, { borderColor }]}>
        <Words />
        <View style={[styles.answer, { backgroundColor: borderColor }]}>
          <Bone width="62%" height={48} radius={7} />
        </View>
        <View style={[styles.answer, { backgroundColor: borderColor }]}>
          <Bone width="34%" height={48} radius={7} />
        </View>
        <Counters />
      </View>
    </Skeleton>
  );
}

function Words() {
  return (
    <>
      <Bone width={49} height={49} style={styles.face} />
      <View style={styles.line}>
        <Bone width={84} />
        <Bone width={44} height={10} />
      </View>
      <View style={styles.line}>
        <Bone width={70} />
        <Bone width={44} />
        <Bone width={92} />
      </View>
      <View style={styles.line}>
        <Bone width={52} />
        <Bone width={96} />
      </View>
    </>
  );
}

function Counters() {
  return (
    <View style={styles.counters}>
      <Bone width={46} />
      <Bone width={40} />
      <Bone width={40} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '95%',
    alignSelf: 'center',
    marginBottom: 12,
    paddingTop: 12,
    paddingLeft: 70,
    paddingRight: 15,
    borderWidth: 1,
    borderRadius: 15,
  },
  short: { height: 170 },
  long: { height: 250 },
  face: { position: 'absolute', left: 10, top: 12 },
  line: { ...inRow(6), height: 22 },
  answer: { height: 50, padding: 1, marginTop: 8, borderRadius: 7 },
  counters: { position: 'absolute', left: 70, bottom: 16, flexDirection: 'row', gap: 22 },
});
