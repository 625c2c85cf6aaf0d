import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Followed } from '../../shared/ui/Followed';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { Duel } from '../duel/game';
import { useBoardRoom } from '../duel/useBoardRoom';
import { GameButton } from '../frame/GameButton';
import type { Boat } from './fleet';
import { moved, squareSize, startingFleet } from './fleet';
import { look } from './look';
import type { Board, Move } from './rules';
import { ready } from './rules';
import { Ship } from './Ship';
import * as texts from './texts';
import { Water } from './Water';

interface PlacementProps {
  duel: Duel<Board>;
  onMove: (move: Move) => void;
}

/** The member's own water, on which they place their boats. */
export function Placement({ duel, onMove }: PlacementProps) {
  const words = useTexts(texts.Battleship);
  const isLow = useWindowDimensions().height < 740;
  const size = squareSize(useBoardRoom(isLow ? 66 : 120));
  const [boats, setBoats] = useState(startingFleet);
  const { board, me } = duel;
  const isReady = board.playersReady.includes(me.idUser);

  return (
    <View style={styles.place}>
      <Water size={size}>
        {(isReady ? board.own.boats : boats).map((boat) => (
          <Afloat
            key={boat.name}
            boat={boat}
            size={size}
            disabled={isReady}
            onChange={(to) => setBoats((now) => moved(now, boat.name, to))}
          />
        ))}
      </Water>
      {!isReady && (
        <>
          {!isLow && (
            <Text center style={styles.advice}>
              {words.placeShipDesc}
            </Text>
          )}
          <GameButton
            look={look}
            label={words.ready}
            onPress={() => onMove(ready(duel, boats))}
            style={styles.ready}
          />
        </>
      )}
    </View>
  );
}

interface AfloatProps {
  boat: Boat;
  size: number;
  disabled: boolean;
  onChange: (to: Partial<Boat>) => void;
}

const slack = 12;

/** Follows the finger to another place; a touch turns it. */
function Afloat({ boat, size, disabled, onChange }: AfloatProps) {
  const { boat: name, squares } = useTexts(texts.Battleship);
  const [pull, setPull] = useState<{ from: [number, number]; x: number; y: number } | null>(null);
  const { nb, boatRotate, currentXIndex, currentYIndex } = boat;
  const { x, y } = pull ?? { x: 0, y: 0 };
  const isPulled = Math.hypot(x, y) > slack;

  function letGo() {
    setPull(null);
    if (!isPulled) return onChange({ boatRotate: !boatRotate });
    onChange({
      currentXIndex: currentXIndex + Math.round(x / size),
      currentYIndex: currentYIndex + Math.round(y / size),
    });
  }

  return (
    <Followed
      role="button"
      aria-label={`${name} ${nb} ${squares}`}
      disabled={disabled}
      onDown={(left, top) => setPull({ from: [left, top], x: 0, y: 0 })}
      onMove={(left, top) =>
        setPull((now) => now && { ...now, x: left - now.from[0], y: top - now.from[1] })
      }
      onUp={letGo}
      onLost={() => setPull(null)}
      style={[
        styles.boat,
        {
          left: currentXIndex * size,
          top: currentYIndex * size,
          transform: isPulled ? [{ translateX: x }, { translateY: y }, { scale: 1.06 }] : [],
        },
        isPulled && styles.pulled,
      ]}
    >
      <Ship boat={boat} size={size} />
    </Followed>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 12 },
  advice: { maxWidth: 330, paddingHorizontal: 12 },
  ready: { minWidth: 200 },
  boat: { position: 'absolute', touchAction: 'none', cursor: 'pointer' } as object,
  pulled: { zIndex: 1, opacity: 0.85 },
});
