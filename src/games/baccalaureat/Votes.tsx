import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { Announced } from '../../shared/ui/Announced';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Room, TableProps } from '../room/game';
import type { BacPlay } from './rules';
import { isAccepted, judgesOf } from './rules';
import type { Answer, Bac } from './table';
import { noAnswers } from './table';
import * as texts from './texts';

/** The words are in: for a moment everybody learns what comes. */
export function Correction({ room: { table, isSpectator } }: { room: Room<Bac> }) {
  const words = useTexts(texts.Baccalaureat);
  return (
    <Motion motion="fade" role="status" style={styles.correction}>
      {table.pseudoUserStopped !== null && (
        <Text size="heading" center style={styles.stopped}>
          {`${table.pseudoUserStopped} ${words.stop}`}
        </Text>
      )}
      <Text size="title" center>
        {words.correction}
      </Text>
      {!isSpectator && (
        <Text size="message" center>
          {words.correctDesc}
        </Text>
      )}
    </Motion>
  );
}

/** The words of one player, judged by all the others. */
export function Votes({ room, tell }: TableProps<Bac, BacPlay>) {
  const words = useTexts(texts.Baccalaureat);
  const main = useTexts(Main);
  const { table, me, players, playersInfos, isSpectator } = room;
  const { statusPageVotes: place, showResults, timerVotes } = table;
  const player = playersInfos[place];
  if (!player) return null;
  const { idUser, pseudo, profileImg } = player;
  const isOwn = idUser === me.idUser;
  const points = table.ranksRound.find((score) => score.idUser === idUser)?.nbPoints ?? 0;
  const isLast = place === playersInfos.length - 1;

  return (
    <>
      <ScrollView key={idUser} contentContainerStyle={styles.page}>
        <Face picture={profileImg} size={80} />
        <Announced role="status">
          <Text role="heading" size="screen" center>
            {`${words.wordsOf} ${pseudo}`}
          </Text>
        </Announced>
        {!players.includes(idUser) && (
          <Text weight="bold" style={styles.gone}>
            {words.disconnected}
          </Text>
        )}
        {isOwn && !showResults && <Text center>{words.otherVotes}</Text>}
        {showResults && (
          <Text role="status" size="heading">
            {`${words.points} : ${points}`}
          </Text>
        )}
        {(table.answers[idUser] ?? noAnswers).map((answer, category) => (
          <Judged
            key={category}
            answer={answer}
            author={idUser}
            title={(table.partySettings.words[category] ?? '').toUpperCase()}
            room={room}
            canJudge={!isOwn && !isSpectator}
            onJudge={(isValid) =>
              tell({ type: 'judge', author: idUser, category: category + 1, isValid })
            }
          />
        ))}
      </ScrollView>
      {!showResults && (
        <View style={styles.bar}>
          <Text weight="semi" center style={styles.ink}>
            {`${isLast ? words.nextRound : words.nextPlayer} ${main.in} ${timerVotes}s`}
          </Text>
        </View>
      )}
    </>
  );
}

interface JudgedProps {
  answer: Answer;
  author: string;
  title: string;
  room: Room<Bac>;
  canJudge: boolean;
  onJudge: (isValid: boolean) => void;
}

function Judged({ answer, author, title, room, canJudge, onJudge }: JudgedProps) {
  const words = useTexts(texts.Baccalaureat);
  const { me, table } = room;
  const { word, valid, judges } = answer;
  const hasJudged = judges.includes(me.idUser);
  const isOpen = canJudge && word !== '' && !hasJudged && !table.showResults;
  const color = !word
    ? 'lightgrey'
    : !hasJudged
      ? 'white'
      : valid.includes(me.idUser)
        ? green
        : red;
  const ink = hasJudged && word ? 'white' : 'rgb(39, 7, 35)';
  const judge = (isValid: boolean) => (
    <RoundButton
      icon={isValid ? 'check-bold' : 'close-thick'}
      label={`${isValid ? words.valid : words.refused} ${word}, ${title}`}
      color="white"
      onPress={() => onJudge(isValid)}
      style={[styles.round, isValid ? styles.green : styles.red]}
    />
  );
  return (
    <View style={styles.row}>
      {isOpen && judge(true)}
      <View accessible style={[styles.card, { backgroundColor: color }]}>
        <Text size="counter" weight="bold" style={{ color: ink }}>
          {title}
        </Text>
        <Text size="message" aria-label={word || words.noWord} style={{ color: ink }}>
          {word}
        </Text>
      </View>
      {isOpen && judge(false)}
      {table.showResults && <Result answer={answer} judges={judgesOf(room, author, answer)} />}
    </View>
  );
}

function Result({ answer, judges }: { answer: Answer; judges: number }) {
  const words = useTexts(texts.Baccalaureat);
  const good = isAccepted(answer, judges);
  return (
    <View accessible style={styles.result}>
      <View style={[styles.mark, good ? styles.green : styles.red]}>
        <Icon
          name={good ? 'check-bold' : 'close-thick'}
          label={good ? words.accepted : words.rejected}
          size={16}
          color="white"
        />
      </View>
      <Text weight="bold">{`${answer.valid.length}/${judges}`}</Text>
    </View>
  );
}

const green = 'rgb(18,130,70)';
const red = 'rgb(200,26,56)';

const styles = StyleSheet.create({
  correction: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  stopped: { color: 'rgb(110,235,160)' },
  page: { alignItems: 'center', gap: 10, paddingHorizontal: 12, paddingBottom: 16 },
  gone: { color: 'rgb(255,160,160)' },
  row: { ...inRow(8), alignSelf: 'stretch' },
  card: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 62,
    paddingHorizontal: 16,
    borderRadius: 15,
  },
  round: { borderRadius: 22 },
  green: { backgroundColor: green },
  red: { backgroundColor: red },
  result: { ...inRow(6), minWidth: 64 },
  mark: disc(28),
  bar: {
    justifyContent: 'center',
    minHeight: 48,
    marginHorizontal: 12,
    borderRadius: 15,
    backgroundColor: 'white',
  },
  ink: { color: 'rgb(109, 14, 77)' },
});
