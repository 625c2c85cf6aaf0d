import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { counted } from '../../shared/words/counts';
import { useLanguage } from '../../shared/words/texts';
import type { Person } from './records';

interface RankingProps {
  people: Person[];
  /** What they are ranked by, in both forms: "vote|votes". */
  unit: string;
}

/** The first three. */
export function Podium({ people, unit }: RankingProps) {
  const language = useLanguage();
  return (
    <View style={styles.podium}>
      {steps.map(({ rank, face, number, ...step }) => {
        const person = people[rank - 1];
        if (!person) return null;
        return (
          <Touchable
            key={rank}
            onPress={() => pushScreen('Profile', { id: person.idUser })}
            style={styles.column}
          >
            {rank === 1 && <Picture name="crown" size={40} style={styles.crown} />}
            <View style={styles.rim}>
              <Face picture={person.picture} size={face} />
            </View>
            <Text size="username" weight="medium" numberOfLines={1} style={styles.name}>
              {person.pseudo}
            </Text>
            <View style={[styles.step, step]}>
              <Text weight="bold" style={{ fontSize: number, lineHeight: number + 4 }}>
                {rank}
              </Text>
              <Text size="username" weight="medium" center numberOfLines={2}>
                {counted(person.count, unit, language)}
              </Text>
            </View>
          </Touchable>
        );
      })}
    </View>
  );
}

/** From the fourth on, into the right edge. */
export function RankRow({ person, rank, unit }: { person: Person; rank: number; unit: string }) {
  const language = useLanguage();
  return (
    <Touchable onPress={() => pushScreen('Profile', { id: person.idUser })} style={styles.row}>
      <Text size="heading" weight="semi" center style={styles.rank}>
        {rank}
      </Text>
      <View style={styles.pill}>
        <Face picture={person.picture} size={50} />
        <Text size="message" weight="semi" numberOfLines={1} style={styles.who}>
          {person.pseudo}
        </Text>
        <Text weight="medium">{counted(person.count, unit, language)}</Text>
      </View>
    </Touchable>
  );
}

const low = 'rgba(255,255,255,.3)';
const steps = [
  { rank: 2, face: 47, number: 50, height: 115, backgroundColor: low, borderBottomLeftRadius: 7 },
  { rank: 1, face: 50, number: 70, height: 150, backgroundColor: 'rgba(255,255,255,.5)' },
  { rank: 3, face: 45, number: 40, height: 95, backgroundColor: low, borderBottomRightRadius: 7 },
];

const styles = StyleSheet.create({
  podium: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginTop: 34,
    marginBottom: 15,
    marginHorizontal: 16,
  },
  column: { flex: 1, maxWidth: 108, alignItems: 'center' },
  crown: { position: 'absolute', top: -27, zIndex: 1 },
  rim: { padding: 2, borderRadius: 27, backgroundColor: 'white' },
  name: { maxWidth: 100, marginTop: 5, marginBottom: 6 },
  step: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  row: { ...inRow(10), marginBottom: 13, paddingLeft: 14 },
  rank: { minWidth: 30 },
  pill: {
    flex: 1,
    ...inRow(12),
    height: 58,
    paddingLeft: 4,
    paddingRight: 14,
    borderTopLeftRadius: 29,
    borderBottomLeftRadius: 29,
    backgroundColor: 'rgba(255,255,255,.2)',
  },
  who: { flex: 1 },
});
