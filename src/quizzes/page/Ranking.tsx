import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { Touchable, TouchHighlight } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import type { Ranked } from '../records';
import { Page } from '../texts';
import { Score } from './Score';

interface RankingProps {
  kind: Kind;
  ranks: Ranked[];
}

/** The first three on their podium, from left to right. */
const podium = [
  { of: 1, size: 64, top: 34 },
  { of: 0, size: 84, top: 0 },
  { of: 2, size: 64, top: 44 },
];

export function Ranking({ kind, ranks }: RankingProps) {
  const words = useTexts(Page);
  if (!ranks.length) {
    return <StateView icon="podium-gold" title={words.noRanking} text={words.noRankingText} />;
  }
  return (
    <>
      <View style={styles.podium}>
        {podium.map(({ of, size, top }) => {
          const member = ranks[of];
          if (!member) return null;
          return (
            <Touchable
              key={of}
              onPress={() => pushScreen('Profile', { id: member.id_user })}
              style={[styles.step, { marginTop: top }]}
            >
              {of === 0 && <Icon name="crown" size={28} color="rgb(240,180,0)" />}
              <View>
                <Face picture={member.profile_img} size={size} />
                <View style={[styles.place, { backgroundColor: kind.header }]}>
                  <Text size="date" weight="bold" color="white">
                    {of + 1}
                  </Text>
                </View>
              </View>
              <Text size="option" numberOfLines={1} style={styles.name}>
                {member.pseudo}
              </Text>
              <Score kind={kind} good={member.good_answers} points={member.points} />
            </Touchable>
          );
        })}
      </View>
      {ranks.slice(3).map((member) => (
        <TouchHighlight
          key={member.id_user}
          onPress={() => pushScreen('Profile', { id: member.id_user })}
          style={styles.row}
        >
          <Text weight="bold" color="quiet" style={styles.rank}>
            {member.place}
          </Text>
          <Face picture={member.profile_img} size={40} />
          <Text size="option" numberOfLines={1} style={styles.pseudo}>
            {member.pseudo}
          </Text>
          <Score kind={kind} good={member.good_answers} points={member.points} />
        </TouchHighlight>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  podium: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 8,
  },
  step: { flex: 1, maxWidth: 110, alignItems: 'center', gap: 3 },
  place: {
    position: 'absolute',
    bottom: -8,
    alignSelf: 'center',
    ...disc(24),
    borderWidth: 2,
    borderColor: 'white',
  },
  name: { marginTop: 8, maxWidth: '100%' },
  row: { ...inRow(12), minHeight: 56, paddingHorizontal: 16 },
  rank: { minWidth: 22 },
  pseudo: { flex: 1 },
});
