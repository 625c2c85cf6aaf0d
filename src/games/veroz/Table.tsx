import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { partName } from '../../platform/partName';
import { ScrollView } from '../../shared/ui/Scroll';
import { showToast } from '../../shared/ui/Toast';
import { useHeard } from '../../shared/ui/useHeard';
import { useTexts } from '../../shared/words/texts';
import type { BoardProps } from '../duel/game';
import { useBoardRoom } from '../duel/useBoardRoom';
import { Keyboard } from './Keyboard';
import { Letter, said } from './Letter';
import type { Board, Move } from './rules';
import { cellsOf, isFull, keyHints, validate } from './rules';
import * as texts from './texts';

/** The grid of both players, which grows by a row with each turn, and the keys. */
export function Table({ duel: { board, me, turn }, onMove }: BoardProps<Board, Move>) {
  const words = useTexts(texts.Veroz);
  const keySize = useWindowDimensions().height < 740 ? 42 : 48;
  const { width, height } = useBoardRoom(3 * keySize + 48);
  const grid = useRef<ScrollView>(null);
  const { length } = board.word;
  const fitting = Math.max(32, (height - 2 * pad) / board.rows.length - gap);
  const size = Math.min(44, (width - 2 * pad) / length - gap, fitting);

  const cells = cellsOf(board);
  // What the last row has told.
  useHeard(board.activeRow, () =>
    cells[board.activeRow - 2]?.map((cell) => said(cell, words)).join(', '),
  );

  function press(letter: string) {
    if (letter === validate && turn === me.idUser && !isFull(board)) showToast(words.needFill);
    else onMove({ letter, idRow: board.activeRow });
  }

  return (
    <>
      <View style={[styles.place, { height: Math.max(height, size + 2 * pad) }]}>
        <ScrollView
          ref={grid}
          onContentSizeChange={() => grid.current?.scrollToEnd()}
          style={styles.grid}
          contentContainerStyle={styles.rows}
        >
          {cells.map((row, place) => (
            <View
              key={place}
              accessible
              role="group"
              aria-label={partName(`${words.row} ${place + 1}`)}
              style={styles.row}
            >
              {row.map((cell, column) => (
                <Letter key={column} {...cell} size={size} />
              ))}
            </View>
          ))}
        </ScrollView>
      </View>
      <Keyboard hintOf={keyHints(board)} height={keySize} onPress={press} />
    </>
  );
}

const pad = 8;
const gap = 4;
const styles = StyleSheet.create({
  // Rows and keys stay where they are while the grid grows.
  place: { alignItems: 'center' },
  grid: { flexGrow: 0, borderRadius: 16, backgroundColor: 'white' },
  rows: { gap, padding: pad },
  row: { flexDirection: 'row', gap },
});
