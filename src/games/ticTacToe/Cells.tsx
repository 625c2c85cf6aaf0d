import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { newAmong } from '../../shared/ui/spokenWords';
import { Squeeze } from '../../shared/ui/Squeeze';
import { useHeard } from '../../shared/ui/useHeard';
import { useTexts } from '../../shared/words/texts';
import type { BoardProps } from '../duel/game';
import { useBoardRoom } from '../duel/useBoardRoom';
import type { Board, Move } from './rules';
import { lineOf } from './rules';
import * as texts from './texts';

/** The nine cells. A mark springs up where it is set, and those that have won dance. */
export function Cells({ duel, onMove }: BoardProps<Board, Move>) {
  const { me, other, board, userStartToPlay, turn, isSure } = duel;
  const words = useTexts(texts.TicTacToe);
  const { width, height } = useBoardRoom(20);
  const size = Math.min(112, width / 3 - 8, height / 3 - 8);
  const won = lineOf(board);
  const nameOf = (column: number, row: number) => `${words.cell} ${row + 1}-${column + 1}`;
  const theirs = board.dataCells.flatMap((column, place) =>
    column.flatMap((owner, row) => (owner === other.idUser ? nameOf(place, row) : [])),
  );
  const known = useRef(theirs);
  useHeard(theirs.length, () => {
    const [set] = newAmong(theirs, known.current);
    known.current = theirs;
    return set && `${other.pseudo}, ${set}`;
  });

  return (
    <View style={styles.board}>
      {board.dataCells.map((column, cellCol) => (
        <View key={cellCol} style={styles.column}>
          {column.map((owner, cellRow) => {
            const isWon = won?.some((cell) => cell.cellCol === cellCol && cell.cellRow === cellRow);
            const name = owner === me.idUser ? me.pseudo : other.pseudo;
            const cell = nameOf(cellCol, cellRow);
            return (
              <Squeeze
                key={cellRow}
                accessibilityLabel={owner ? `${cell}, ${name}` : cell}
                onPress={() => onMove({ cellCol, cellRow })}
                style={[
                  styles.cell,
                  { width: size, height: size },
                  !owner && isSure && turn === me.idUser && styles.free,
                  isWon && styles.won,
                ]}
              >
                {owner && (
                  <Motion motion="grow">
                    <Motion motion={isWon ? 'hop' : 'grow'}>
                      <Picture
                        name={
                          owner === userStartToPlay
                            ? 'Tovregame/tictactoe/cross'
                            : 'Tovregame/tictactoe/circle'
                        }
                        size={size * 0.6}
                      />
                    </Motion>
                  </Motion>
                )}
              </Squeeze>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  board: {
    flexDirection: 'row',
    gap: 6,
    padding: 6,
    borderRadius: 20,
    backgroundColor: 'rgba(255,255,255,.12)',
  },
  column: { gap: 6 },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: 'rgba(30,14,60,.34)',
  },
  free: { backgroundColor: 'rgba(30,14,60,.2)' },
  won: { backgroundColor: 'rgba(255,255,255,.3)' },
});
