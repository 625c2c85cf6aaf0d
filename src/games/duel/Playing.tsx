import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { EmojiBar } from '../frame/EmojiBar';
import { TimeRing } from '../frame/TimeRing';
import type { Duel, DuelEvent, DuelGame } from './game';
import { PlayerCard } from './PlayerCard';
import * as texts from './texts';

interface PlayingProps<Board, Move extends object> {
  game: DuelGame<Board, Move>;
  duel: Duel<Board>;
  tell: (event: DuelEvent<Board, Move>) => void;
}

/** The two players and the time left, whose turn it is, the board, and what they show each other. */
export function Playing<Board, Move extends object>({
  game,
  duel,
  tell,
}: PlayingProps<Board, Move>) {
  const { seconds } = useTexts(texts.Duel);
  const { me, other, timer } = duel;
  const { Board } = game;
  const isLow = useWindowDimensions().height < 740;
  const card = { game, duel, isLow };
  return (
    <>
      <View style={[styles.players, isLow && styles.low]}>
        <PlayerCard of={me} {...card} />
        <TimeRing seconds={Math.max(0, timer)} of={game.time} label={seconds} />
        <PlayerCard of={other} {...card} />
      </View>
      <View style={styles.middle}>
        <TurnLine duel={duel} />
        <Board duel={duel} onMove={(move) => tell({ type: 'move', move })} />
      </View>
      <EmojiBar disabled={duel.cantUseEmoji} onPick={(emoji) => tell({ type: 'emoji', emoji })} />
    </>
  );
}

/** Whose turn it is, or how it has ended. */
function TurnLine<Board>({ duel }: { duel: Duel<Board> }) {
  const main = useTexts(Main);
  const words = useTexts(texts.Duel);
  const { me, other, turn, result, isConnected, isAsking, isOtherAway } = duel;
  const isOwn = turn === me.idUser || turn === 'both';

  if (result) {
    const { winner } = result;
    const won = winner === me.idUser ? main.wonGame : `${other.pseudoUser} ${main.wonElseParty}`;
    return (
      <Motion motion="grow" role="status" style={styles.line}>
        <Text center style={styles.turn}>
          {winner === null ? main.nullParty : won}
        </Text>
      </Motion>
    );
  }
  const trouble =
    !isConnected || isAsking
      ? words.reconnecting
      : isOtherAway && `${words.waitingFor} ${other.pseudoUser}...`;
  return (
    <Motion
      key={String(trouble || isOwn)}
      motion={isOwn && !trouble ? 'pulse' : 'fade'}
      role="status"
      style={styles.line}
    >
      <Text center numberOfLines={1} style={styles.turn}>
        {trouble || (isOwn ? main.yourTurn.trim() : `${words.turnOf} ${other.pseudoUser}`)}
      </Text>
    </Motion>
  );
}

const styles = StyleSheet.create({
  players: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 11,
    paddingHorizontal: 12,
    paddingTop: 24,
  },
  low: { paddingTop: 12 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  line: { paddingHorizontal: 12 },
  turn: { fontSize: 22, lineHeight: 28, fontFamily: 'SignikaNegative-Bold' },
});
