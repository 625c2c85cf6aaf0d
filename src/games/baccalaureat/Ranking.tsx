import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useNavigation } from '../../shared/open/navigation';
import { Announced } from '../../shared/ui/Announced';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { GameButton } from '../frame/GameButton';
import type { Room } from '../room/game';
import { look } from './look';
import type { Bac, Score } from './table';
import * as texts from './texts';

/** After a round, until the next letter is drawn. */
export function RoundRanking({ room }: { room: Room<Bac> }) {
  const { rankRound, preparation } = useTexts(texts.Baccalaureat);
  return (
    <>
      <Scores title={rankRound} scores={room.table.ranksRound} />
      <Text weight="semi" center style={styles.foot}>
        {preparation}
      </Text>
    </>
  );
}

/** How the party has ended; too few may have been left. */
export function End({ room }: { room: Room<Bac> }) {
  const { endRanks, stoppedParty } = useTexts(texts.Baccalaureat);
  const { leave } = useTexts(Main);
  const navigation = useNavigation();
  const isStopped = room.players.length < 2;
  return (
    <>
      <Scores title={endRanks} scores={isStopped ? [] : room.table.ranksFinal}>
        {isStopped && (
          <Text size="message" center>
            {stoppedParty}
          </Text>
        )}
      </Scores>
      <GameButton
        look={look}
        label={leave}
        onPress={() => navigation.goBack()}
        style={styles.leave}
      />
    </>
  );
}

interface ScoresProps {
  title: string;
  scores: readonly Score[];
  children?: React.ReactNode;
}

function Scores({ title, scores, children }: ScoresProps) {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Announced role="status" style={styles.scores}>
        <Motion motion="rise">
          <Text role="heading" center style={styles.title}>
            {title}
          </Text>
        </Motion>
        {children}
        {scores.map(({ idUser, profileImg, pseudoUser, nbPoints }, place) => (
          <View key={idUser} accessible role="listitem" style={styles.row}>
            <Face picture={profileImg} size={50} />
            <View style={styles.player}>
              <Text size="name" numberOfLines={1} style={styles.dark}>
                {pseudoUser}
              </Text>
              <Text style={styles.points}>{`${nbPoints} pts`}</Text>
            </View>
            <Text size="screen" style={styles.place}>{`#${place + 1}`}</Text>
          </View>
        ))}
      </Announced>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: 24 },
  scores: { gap: 10 },
  title: {
    fontSize: 28,
    lineHeight: 36,
    fontFamily: 'SignikaNegative-Bold',
    paddingBottom: 14,
  },
  row: {
    ...inRow(12),
    minHeight: 70,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  player: { flex: 1 },
  dark: { color: 'rgb(39, 7, 35)' },
  points: { color: 'rgb(104,98,112)' },
  place: { color: 'rgb(109, 14, 77)' },
  foot: { padding: 14 },
  leave: { marginHorizontal: 16 },
});
