import { StyleSheet, View } from 'react-native';
import { Tap } from '../../shared/ui/Light';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { useTexts } from '../../shared/words/texts';
import type { Duel } from '../duel/game';
import { useBoardRoom } from '../duel/useBoardRoom';
import { side, squareSize, startingFleet } from './fleet';
import type { Board, Move, Sea } from './rules';
import { isSunk, shotAt } from './rules';
import { Ship } from './Ship';
import * as texts from './texts';
import { Water } from './Water';

interface FiringProps {
  duel: Duel<Board>;
  onMove: (move: Move) => void;
}

const squares = Array.from({ length: side * side }, (_, place) => ({
  column: place % side,
  row: Math.floor(place / side),
}));

/** The water that is fired at: the opponent's in the member's turn, else their own. */
export function Firing({ duel, onMove }: FiringProps) {
  const words = useTexts(texts.Battleship);
  const room = useBoardRoom(24);
  const size = squareSize(room);
  const { board, me, turn, result } = duel;
  const isOwnTurn = result ? result.winner === me.idUser : turn === me.idUser;
  const sea = isOwnTurn ? board.others : board.own;
  const boats = isOwnTurn ? sea.boats.filter((boat) => isSunk(boat, sea)) : sea.boats;
  const place = { width: size, height: size };

  return (
    <Motion key={String(isOwnTurn)} motion="flip" style={styles.place}>
      <Water size={size}>
        {boats.map((boat) => (
          <Motion
            key={boat.name}
            motion="fade"
            style={[
              styles.boat,
              { left: boat.currentXIndex * size, top: boat.currentYIndex * size },
              isSunk(boat, sea) && styles.sunk,
            ]}
          >
            <Ship boat={boat} size={size} />
          </Motion>
        ))}
        <View style={styles.squares}>
          {squares.map((square) => {
            const { column, row } = square;
            const shot = shotAt(sea.shots, square);
            const name = `${words.square} ${row + 1}-${column + 1}`;
            const mark = shot?.isHit ? (
              <Motion motion="grow">
                <Picture name="Tovregame/Battleship/explode" size={size * 0.9} />
              </Motion>
            ) : (
              shot && <View style={styles.missed} />
            );
            if (!isOwnTurn || shot) {
              return (
                <View key={name} style={[styles.square, place]}>
                  {mark}
                </View>
              );
            }
            return (
              <Tap
                key={name}
                label={name}
                onPress={() => onMove({ cellCol: column, cellRow: row })}
                style={place}
              />
            );
          })}
        </View>
        {board.rocket && (
          <View
            style={[
              styles.rocket,
              place,
              { left: board.rocket.column * size, top: board.rocket.row * size },
            ]}
          >
            <Motion motion="strike">
              <Picture name="Tovregame/Battleship/rocket" size={size} />
            </Motion>
          </View>
        )}
      </Water>
      <View style={styles.fleets}>
        <Afloat of={board.own} name={me.pseudoUser} size={room.width / 44} />
        <Afloat of={board.others} name={duel.other.pseudoUser} size={room.width / 44} />
      </View>
    </Motion>
  );
}

/** Which boats of a player still swim. */
function Afloat({ of, name, size }: { of: Sea; name: string; size: number }) {
  return (
    <View role="group" aria-label={name} style={styles.fleet}>
      {startingFleet.map((boat) => {
        const own = of.boats.find((each) => each.name === boat.name);
        return (
          <View key={boat.name} style={own && isSunk(own, of) && styles.gone}>
            <Ship boat={{ ...boat, boatRotate: true }} size={Math.min(9, size)} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 12 },
  boat: { position: 'absolute', opacity: 0.8 },
  sunk: { opacity: 0.5 },
  squares: { flexDirection: 'row', flexWrap: 'wrap' },
  square: { alignItems: 'center', justifyContent: 'center' },
  missed: {
    width: '40%',
    height: '40%',
    borderRadius: 20,
    backgroundColor: 'rgba(255,255,255,.55)',
  },
  rocket: { position: 'absolute', pointerEvents: 'none' },
  fleets: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-between', gap: 16 },
  fleet: { flex: 1, flexDirection: 'row', gap: 4, justifyContent: 'center' },
  gone: { opacity: 0.25 },
});
