import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { grouped } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { gold, tones } from './look';
import type { Placement } from './rules';
import { between, coveredBy, fields, positions, toneOf } from './rules';
import { Roulette } from './texts';

interface BoardProps {
  /** How wide and high a number is. */
  unit: number;
  /** How high the fields below the numbers are. */
  low: number;
  bet: readonly Placement[];
  /** The cells that have won. */
  won: readonly number[];
  onStake: (cell: number, placement: number) => void;
}

interface Area {
  cell: number;
  left: number;
  top: number;
  width: number;
  height: number;
  label: string;
  color?: string;
}

/** The numbers, and the fields around them. */
export function Board({ unit, low, bet, won, onStake }: BoardProps) {
  const areas = useAreas(unit, low);
  const strip = 14;
  const stakeOn = (spot: Pick<Placement, 'number' | 'placement'>) =>
    bet.find(({ number, placement }) => number === spot.number && placement === spot.placement);

  return (
    <View style={{ width: 14 * unit, height: 3 * unit + 2 * low }}>
      {areas.map((area) => {
        const chip = stakeOn({ number: area.cell, placement: 1 });
        return (
          <Cell
            key={area.cell}
            area={area}
            gigs={chip?.nbGigs ?? 0}
            isTight={chip !== undefined && isTight(chip, bet)}
            hasWon={won.includes(area.cell)}
            onPress={() => onStake(area.cell, 1)}
          />
        );
      })}
      {between.map((spot) => {
        const { x, y } = positions[spot.placement]!;
        const at = middle(areas, spot);
        const width = x ? strip : unit - strip;
        const height = y ? strip : unit - strip;
        return (
          <Touchable
            key={`${spot.number} ${spot.placement}`}
            accessibilityLabel={`${coveredBy(spot).join(', ')}${stakeSaid(stakeOn(spot)?.nbGigs)}`}
            onPress={() => onStake(spot.number, spot.placement)}
            style={[styles.spot, { left: at.x - width / 2, top: at.y - height / 2, width, height }]}
          />
        );
      })}
      {bet
        .filter(({ placement }) => placement > 1)
        .map((chip) => {
          const { x, y } = middle(areas, chip);
          return (
            <View
              key={`${chip.number} ${chip.placement}`}
              aria-hidden
              style={[styles.over, { left: x - 40, top: y - 15 }]}
            >
              <Chip gigs={chip.nbGigs} isTight={isTight(chip, bet)} />
            </View>
          );
        })}
    </View>
  );
}

const stakeSaid = (gigs = 0) => (gigs ? `, ${gigs} Doro` : '');

/** One lies on a number, another on its edge: without their coins both amounts are in sight. */
function isTight(chip: Placement, bet: readonly Placement[]): boolean {
  const cells = coveredBy(chip);
  return bet.some(
    (other) =>
      other.placement > 1 !== chip.placement > 1 &&
      coveredBy(other).some((cell) => cells.includes(cell)),
  );
}

/** Where a chip on a number lies. */
function middle(areas: readonly Area[], chip: Pick<Placement, 'number' | 'placement'>) {
  const { left, top, width, height } = areas.find(({ cell }) => cell === chip.number)!;
  const { x, y } = positions[chip.placement]!;
  return { x: left + width * (0.5 + x), y: top + height * (0.5 + y) };
}

function useAreas(unit: number, low: number): Area[] {
  const texts = useTexts(Roulette);
  const range = (from: number, to: number) => `${from} ${texts.upTo} ${to}`;
  const field = (cell: number, left: number, top: number, width: number, label: string) => ({
    cell,
    left: left * unit,
    top,
    width: width * unit,
    height: top < 3 * unit ? unit : low,
    label,
  });
  const below = 3 * unit;
  const lowest = below + low;
  return [
    { cell: 0, left: 0, top: 0, width: unit, height: 3 * unit, label: '0', color: tones.green },
    ...Array.from({ length: 36 }, (_, place) => ({
      ...field(place + 1, 1 + Math.floor(place / 3), (2 - (place % 3)) * unit, 1, `${place + 1}`),
      color: tones[toneOf(place + 1)],
    })),
    field(46, 13, 0, 1, texts.row),
    field(47, 13, unit, 1, texts.row),
    field(48, 13, 2 * unit, 1, texts.row),
    field(37, 1, below, 4, range(1, 12)),
    field(40, 5, below, 4, range(13, 24)),
    field(43, 9, below, 4, range(25, 36)),
    field(38, 1, lowest, 2, range(1, 18)),
    field(39, 3, lowest, 2, texts.odd),
    { ...field(41, 5, lowest, 2, texts.red), color: tones.red },
    { ...field(42, 7, lowest, 2, texts.black), color: tones.black },
    field(44, 9, lowest, 2, texts.even),
    field(45, 11, lowest, 2, range(19, 36)),
  ];
}

interface CellProps {
  area: Area;
  /** On its middle. */
  gigs: number;
  isTight: boolean;
  hasWon: boolean;
  onPress: () => void;
}

function Cell({ area, gigs, isTight, hasWon, onPress }: CellProps) {
  const { cell, label, color, left, top, width, height } = area;
  const rate = fields[cell]?.rate;
  const isNarrow = width === height && rate !== undefined;
  const name = isNarrow ? `${label} ${cell - 45}` : label;
  return (
    <Touchable
      accessibilityLabel={`${name}${rate ? ` x${rate}` : ''}${stakeSaid(gigs)}`}
      onPress={onPress}
      style={[styles.place, { left, top, width, height }]}
    >
      <View
        style={[
          styles.cell,
          !isNarrow && rate !== undefined && styles.row,
          { backgroundColor: color ?? 'rgba(255,255,255,.14)' },
          color === tones.black && styles.rim,
        ]}
      >
        {isNarrow && <Rate of={rate} />}
        <Text
          weight="bold"
          numberOfLines={1}
          maxFontSizeMultiplier={1}
          style={[
            styles.label,
            rate === undefined ? styles.number : styles.word,
            gigs > 0 && styles.small,
          ]}
        >
          {label}
        </Text>
        {gigs > 0 ? (
          <Chip gigs={gigs} isTight={isTight} />
        ) : (
          !isNarrow && rate !== undefined && <Rate of={rate} />
        )}
        {hasWon && <Motion motion="pulse" style={styles.won} />}
      </View>
    </Touchable>
  );
}

function Rate({ of }: { of: number }) {
  return (
    <Text size="username" weight="bold" maxFontSizeMultiplier={1} style={styles.rate}>
      x{of}
    </Text>
  );
}

function Chip({ gigs, isTight }: { gigs: number; isTight: boolean }) {
  const language = useLanguage();
  return (
    <Motion motion="grow" style={styles.chip}>
      {!isTight && <Picture name="gigs" size={12} />}
      <Text weight="bold" maxFontSizeMultiplier={1} style={styles.gigs}>
        {grouped(gigs, language)}
      </Text>
    </Motion>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', padding: 1.5 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 7 },
  row: { flexDirection: 'row', gap: 6 },
  rim: { boxShadow: 'inset 0px 0px 0px 1px rgba(255,255,255,.14)' },
  label: { color: 'white' },
  number: { fontSize: 18, lineHeight: 22 },
  word: { fontSize: 14, lineHeight: 18 },
  small: { fontSize: 13, lineHeight: 15 },
  rate: { color: gold },
  won: {
    ...StyleSheet.absoluteFill,
    borderWidth: 3,
    borderRadius: 7,
    borderColor: gold,
  } as object,
  spot: { position: 'absolute' },
  over: { position: 'absolute', width: 80, alignItems: 'center', pointerEvents: 'none' },
  chip: {
    ...inRow(3),
    height: 26,
    minWidth: 26,
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0px 3px 8px rgba(0,0,0,.45)',
  },
  gigs: { fontSize: 13, lineHeight: 18, color: 'rgb(46,20,70)' },
});
