import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { hasGrade } from '../../shared/state/grades';
import { useStore } from '../../shared/state/store';
import { Card } from '../../shared/ui/Card';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Person } from './records';
import { statistics } from './statistics';
import * as texts from './texts';

/** Who came last. Only members with a grade may know who it was. */
export function Visitors({ visitors }: { visitors: Person[] }) {
  const words = useTexts(texts.PremiumProfileVisit);
  const { seeProfile } = useTexts(Main);
  const navigation = useNavigation();
  const isGraded = useStore(hasGrade);
  const newVisits = useStore((state) => state.profileUpdate.nbProfileVisited);
  const showAll = () => navigation.navigate('Analytics', { typeAnalytics: 'visits' });

  return (
    <>
      <Text size="heading" role="heading" style={styles.title}>
        {words.visit}
      </Text>
      <Card style={styles.card}>
        {visitors.length === 0 ? (
          <Text color="quiet" style={styles.row}>
            {words.noVisit}
          </Text>
        ) : (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={styles.row}
            contentContainerStyle={styles.faces}
          >
            {visitors.slice(0, 10).map(({ id, idUser, picture, pseudo }) => (
              <Touchable
                key={id}
                accessibilityLabel={isGraded ? pseudo || seeProfile : words.seeVisits}
                onPress={isGraded ? () => pushScreen('Profile', { id: idUser }) : showAll}
                style={styles.face}
              >
                <Face picture={picture} size={44} veiled={!isGraded} style={styles.square} />
              </Touchable>
            ))}
          </ScrollView>
        )}
        <Touchable accessibilityLabel={words.seeVisits} onPress={showAll} style={styles.more}>
          <View style={styles.pill}>
            {newVisits > 0 && <Text weight="bold" color="white">{`+${newVisits}`}</Text>}
            <Icon name="chevron-right" size={22} color="white" />
          </View>
        </Touchable>
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 18, marginBottom: 8, marginHorizontal: 20 },
  card: {
    ...inRow(6),
    height: 68,
    marginBottom: 0,
    paddingTop: 0,
    paddingLeft: 12,
    paddingRight: 8,
  },
  row: { flex: 1 },
  faces: { ...inRow(6), minHeight: 44 },
  face: { borderRadius: 10, overflow: 'hidden' },
  square: { borderRadius: 10 },
  more: { minHeight: 44, justifyContent: 'center' },
  pill: {
    ...inRow(2),
    justifyContent: 'center',
    minWidth: 40,
    height: 36,
    paddingHorizontal: 8,
    borderRadius: 18,
    backgroundColor: statistics.visits.ground,
  },
});
