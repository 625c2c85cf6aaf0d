import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { GameWords } from '../../shared/words/games';
import { useTexts } from '../../shared/words/texts';

interface Rank {
  id: string;
  rank: number;
  pseudo: string;
  profileImg: string;
  totalWin: number;
  nbParties?: number;
}

interface RanksProps {
  ranks: readonly Rank[];
  rankHimself: readonly Rank[];
  /** Where nobody has won yet; else nothing stands there. */
  none?: string;
}

/** Who has won most; the member themselves last, when others stand between. */
export function Ranks({ ranks, rankHimself, none }: RanksProps) {
  const { rank } = useTexts(GameWords);
  if (!ranks.length && !none) return null;
  const own = rankHimself.filter(({ id }) => !ranks.some((each) => each.id === id));
  return (
    <View style={styles.ranks}>
      <Text role="heading" size="heading">
        {rank}
      </Text>
      {!ranks.length && <Text style={styles.none}>{none}</Text>}
      {[...ranks, ...own].map((each) => (
        <RankRow key={each.id} of={each} />
      ))}
    </View>
  );
}

function RankRow({ of: { id, pseudo, profileImg, totalWin, nbParties, rank } }: { of: Rank }) {
  const { victory, parties } = useTexts(GameWords);
  return (
    <Touchable onPress={() => pushScreen('Profile', { id })} style={styles.row}>
      <Text size="heading" style={styles.place}>
        {rank}
      </Text>
      <Face picture={profileImg} size={44} />
      <Text size="name" numberOfLines={1} style={styles.name}>
        {pseudo}
      </Text>
      <View>
        <Text size="counter">{`🎉 ${victory} : ${totalWin}`}</Text>
        {nbParties !== undefined && <Text size="counter">{`🎲 ${parties} : ${nbParties}`}</Text>}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  ranks: {
    alignSelf: 'stretch',
    marginTop: 24,
    marginHorizontal: 16,
    paddingTop: 14,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: 'rgba(255,255,255,.08)',
  },
  none: { paddingVertical: 16 },
  row: { ...inRow(12), minHeight: 64 },
  place: { minWidth: 20 },
  name: { flex: 1 },
});
