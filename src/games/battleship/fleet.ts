import type { Read } from '../../shared/net/shapes';
import { flag, list, number, record, text } from '../../shared/net/shapes';

export const side = 10;

/** It lies from its first square on: to the right if it is turned, else down. */
export const Boat = record({
  name: text,
  nb: number,
  boatRotate: flag,
  currentXIndex: number,
  currentYIndex: number,
});
export type Boat = Read<typeof Boat>;

/** So that all of them fit. */
export const squareSize = (room: { width: number; height: number }) =>
  Math.floor(Math.min(38, room.width / side, room.height / side));

export interface Square {
  column: number;
  row: number;
}

/** As they stand before a player moves them. */
export const startingFleet: readonly Boat[] = [5, 4, 3, 3, 2].map((nb, place) => ({
  name: 'ABCDE'[place]!,
  nb,
  boatRotate: false,
  currentXIndex: place,
  currentYIndex: 0,
}));

export function squaresOf({ nb, boatRotate, currentXIndex, currentYIndex }: Boat): Square[] {
  return Array.from({ length: nb }, (_, place) => ({
    column: currentXIndex + (boatRotate ? place : 0),
    row: currentYIndex + (boatRotate ? 0 : place),
  }));
}

export function boatAt(boats: readonly Boat[], { column, row }: Square): Boat | undefined {
  return boats.find((boat) =>
    squaresOf(boat).some((square) => square.column === column && square.row === row),
  );
}

/** All five boats, each on water of its own. */
export function isFleet(boats: readonly Boat[]): boolean {
  const squares = boats.flatMap(squaresOf);
  const places = new Set(squares.map(({ column, row }) => `${column},${row}`));
  return (
    boats.length === startingFleet.length &&
    boats.every(({ name, nb }, place) => {
      const known = startingFleet[place]!;
      return known.name === name && known.nb === nb;
    }) &&
    squares.every(({ column, row }) => isSquare(column) && isSquare(row)) &&
    places.size === squares.length
  );
}

export const isSquare = (index: number) => Number.isInteger(index) && index >= 0 && index < side;

/** What another device says; undefined if it is no fleet. */
export function Fleet(value: unknown): Boat[] | undefined {
  const boats = list(Boat)(value);
  return boats && isFleet(boats) ? boats : undefined;
}

/** The fleet with a boat elsewhere, or turned, if there is room. One that is dropped lies within the board. */
export function moved(boats: readonly Boat[], name: string, to: Partial<Boat>): readonly Boat[] {
  const next = boats.map((boat) => {
    if (boat.name !== name) return boat;
    const placed = { ...boat, ...to };
    if ('boatRotate' in to) return placed;
    const within = (index: number, isAlong: boolean) =>
      Math.min(Math.max(0, index), side - (isAlong ? placed.nb : 1));
    return {
      ...placed,
      currentXIndex: within(placed.currentXIndex, placed.boatRotate),
      currentYIndex: within(placed.currentYIndex, !placed.boatRotate),
    };
  });
  return isFleet(next) ? next : boats;
}
