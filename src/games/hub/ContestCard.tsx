import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { useTexts } from '../../shared/words/texts';
import { TovreGame } from '../texts';
import type { Contest } from './events';
import { events } from './events';

const phases: Record<number, 'register' | 'firstRound' | 'finale' | undefined> = {
  1: 'register',
  2: 'firstRound',
  3: 'finale',
};

/** The contest for Miss and Mister: who is in it, on either side of the crown. */
export function ContestCard({ contest }: { contest: Contest | null }) {
  const words = useTexts(TovreGame);
  const { title, colors, screen } = events.davovidir!;
  const phase = phases[contest?.davovidirStatus ?? -1];
  return (
    <Squeeze onPress={() => pushScreen(screen)} style={styles.card}>
      <Gradient colors={colors} angle={100} style={styles.ground}>
        <Orbs on="banner" />
        <View style={styles.row}>
          {contest && <Side contest={contest} side={0} />}
          <Picture name="crownBlank" size={60} />
          {contest && <Side contest={contest} side={1} />}
        </View>
        <Text size="heading" style={styles.white}>
          {title}
          {phase && <Text style={styles.white}> - {words[phase]}</Text>}
        </Text>
        {!!contest?.remainTime && (
          <Text size="story" style={styles.white}>
            {words.nextRoundIn} {contest.remainTime}
          </Text>
        )}
      </Gradient>
    </Squeeze>
  );
}

function Side({ contest, side }: { contest: Contest; side: 0 | 1 }) {
  const { davovidirStatus: status, dataMiss, dataMister, dataFinalist, dataWinners } = contest;
  if (status === 0) {
    const winner = dataWinners[side];
    return (
      <View style={styles.side}>
        {winner && <Face picture={winner.profile_img} size={46} />}
        <Text size="story" numberOfLines={1} style={styles.white}>
          {winner?.name}
        </Text>
      </View>
    );
  }
  const isFirstRound = status === 2 && dataMiss.length > 0 && dataMister.length > 0;
  const shown = isFirstRound
    ? [dataMiss, dataMister][side]!.slice(0, 10)
    : status === 3
      ? dataFinalist.slice(2 * side, 2 * side + 2)
      : [];
  const size = isFirstRound ? 22 : 40;
  return (
    <View style={[styles.side, styles.faces]}>
      {shown.map(({ profile_img }, place) => (
        <View
          key={place}
          style={[
            styles.face,
            isFirstRound && {
              borderWidth: 2,
              borderColor: side ? 'rgb(164, 99, 204)' : 'rgb(80, 64, 126)',
            },
          ]}
        >
          <Face picture={profile_img} size={size} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { height: 125, marginHorizontal: 8, borderRadius: 15, overflow: 'hidden' },
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { ...inRow(12), height: 64 },
  side: { width: 96, alignItems: 'center' },
  faces: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingLeft: 10 },
  face: { marginLeft: -10, borderRadius: 24 },
  white: { color: 'white', ...textShadow(0, 1, 3, 'rgba(0,0,0,.45)') },
});
