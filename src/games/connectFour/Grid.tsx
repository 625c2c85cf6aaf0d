import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { Box, Tap } from '../../shared/ui/Light';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { showToast } from '../../shared/ui/Toast';
import { useHeard } from '../../shared/ui/useHeard';
import { useTexts } from '../../shared/words/texts';
import type { BoardProps } from '../duel/game';
import { useBoardRoom } from '../duel/useBoardRoom';
import type { Board, Move } from './rules';
import { columns, fourOf, rows } from './rules';
import * as texts from './texts';

/** Seven columns to press; the pawns fall into them. */
export function Grid({ duel, onMove }: BoardProps<Board, Move>) {
  const { me, other, board, userStartToPlay, turn, isSure } = duel;
  const words = useTexts(texts.ConnectFour);
  const { width, height } = useBoardRoom(54);
  const size = Math.min(54, (width - 16) / 7, height / 6);
  const four = fourOf(board);
  const isOwnTurn = isSure && turn === me.idUser;
  useHeard(board.selectedCell, () => {
    const [row, column] = board.selectedCell.split(',').map(Number);
    const isOwn = board.dataCells[row!]?.[column!] === me.idUser;
    return !isOwn && `${other.pseudo}, ${words.column} ${column! + 1}`;
  });
  // One for all columns: a move draws none of them anew.
  const holes = <Holes size={size} />;

  return (
    <Box style={styles.board}>
      {/* An iPhone's gradient would cut off the arrows above it. */}
      <Gradient colors={['rgb(61,88,112)', 'rgb(38,55,71)']} angle={180} style={styles.ground} />
      {columns.map((column) => {
        const cells = board.dataCells.map((row) => row[column]!);
        const isFull = !cells.includes('');
        const names = cells
          .filter((owner) => owner)
          .map((owner) => (owner === me.idUser ? me : other).pseudo)
          .reverse();
        return (
          <Tap
            key={column}
            label={[`${words.column} ${column + 1}`, ...names].join(', ')}
            onPress={() => {
              if (isFull && isOwnTurn) showToast(words.pionError);
              else onMove({ cellRow: column });
            }}
            style={[styles.column, { width: size }]}
          >
            {isOwnTurn && !isFull && (
              <Motion motion="fade" style={styles.arrow}>
                <Icon
                  name="chevron-down"
                  size={26}
                  color={userStartToPlay === me.idUser ? 'rgb(52,232,171)' : 'rgb(255,133,119)'}
                />
              </Motion>
            )}
            {holes}
            {cells.map((owner, row) => {
              if (!owner) return null;
              const isWon = four?.some((cell) => cell.row === row && cell.column === column);
              const isLast = board.selectedCell === `${row},${column}`;
              const name = owner === userStartToPlay ? 'green' : 'red';
              const pawn = (
                <Box style={isLast || isWon ? styles.last : undefined}>
                  <Picture name={`Tovregame/connectFour/${name}`} size={size - 8} />
                </Box>
              );
              return (
                <Box key={row} style={[styles.pawn, { top: row * size, height: size - 5 }]}>
                  <Motion motion="fall">
                    {isWon ? <Motion motion="hop">{pawn}</Motion> : pawn}
                  </Motion>
                </Box>
              );
            })}
          </Tap>
        );
      })}
    </Box>
  );
}

function Holes({ size }: { size: number }) {
  const hole = { width: size - 5, height: size - 5, borderRadius: size / 2 };
  return rows.map((row) => <Box key={row} style={[styles.hole, hole]} />);
}

const styles = StyleSheet.create({
  board: {
    flexDirection: 'row',
    marginTop: 18,
    padding: 8,
    borderRadius: 20,
    boxShadow: '0px 12px 32px rgba(0,0,0,.35)',
  },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 20 },
  column: { alignItems: 'center', gap: 5 },
  arrow: { position: 'absolute', top: -34 },
  pawn: { position: 'absolute', justifyContent: 'center' },
  hole: {
    backgroundColor: 'rgb(13,22,33)',
    boxShadow: 'inset 0px 3px 5px rgba(0,0,0,.5)',
  },
  last: { borderRadius: 30, boxShadow: '0px 0px 0px 3px white' },
});
