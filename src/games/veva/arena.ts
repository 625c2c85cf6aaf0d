import { randomBetween, shuffle } from '../../shared/basics/chance';

export const clockwise = ['top', 'right', 'bottom', 'left'] as const;
export type Direction = (typeof clockwise)[number];

const ahead = { top: [0, -1], bottom: [0, 1], left: [-1, 0], right: [1, 0] } as const;

/** More players get a larger field. */
const sideFor = (players: number) => (players > 4 ? 20 : players === 4 ? 17 : 15);

type Start = [X: number, Y: number, direction: Direction];

function starts(side: number, inTeams: boolean): Start[] {
  const end = side - 1;
  const middle = Math.floor(side / 2);
  return inTeams
    ? [
        [0, 0, 'bottom'],
        [1, 0, 'bottom'],
        [end, end, 'top'],
        [end - 1, end, 'top'],
        [0, end, 'right'],
        [0, end - 1, 'right'],
      ]
    : [
        [0, 0, 'bottom'],
        [end, end, 'top'],
        [0, end, 'right'],
        [end, 0, 'left'],
        [middle, 2, 'bottom'],
        [middle, side - 3, 'top'],
      ];
}

/** What the device that launches a party hands out: walls, places and colours. */
export function dealArena<Player extends object>(players: readonly Player[], inTeams: boolean) {
  const side = sideFor(players.length);
  const places = starts(side, inTeams).slice(0, players.length);
  const walls = new Set<string>();
  for (let wall = 0; wall < 15; wall += 1) {
    const [x, y] = [randomBetween(3, side - 4), randomBetween(3, side - 4)];
    const [right, down] = shuffle(Object.values(ahead))[0]!;
    for (let far = randomBetween(2, 3) - 1; far >= 0; far -= 1) {
      walls.add(`${x + right * far},${y + down * far}`);
    }
  }
  // Nobody begins inside a wall.
  for (const [x, y] of places) walls.delete(`${x},${y}`);
  const row = (y: number) =>
    Array.from({ length: side }, (_, x) => ({
      contains: walls.has(`${x},${y}`) ? ['blocked'] : [],
      bonus: null,
    }));
  const numbers = shuffle([1, 2, 3, 4, 5, 6]);
  return {
    cellsNB: side,
    cells: Array.from({ length: side }, (_, y) => row(y)),
    playersInfos: players.map((player, place) => {
      const [X, Y, direction] = places[place]!;
      return {
        ...player,
        playerNB: numbers[inTeams ? place - (place % 2) : place]!,
        ...{ lives: 3, pistolRange: 3, dead: 0, X, Y, direction },
        ...{ xInitial: X, yInitial: Y, directionInitial: direction },
      };
    }),
  };
}

/** Where those who have won stand in the end: in the middle, a team face to face. */
export function finale(side: number, winners: readonly string[]) {
  const apart = winners.length > 1 ? side / 6 : 0;
  const places = winners.map((id, place) => {
    const X = (side - 1) / 2 + (place ? apart : -apart);
    return [id, { X, Y: side / 2, direction: place ? 'left' : 'right' }] as const;
  });
  return Object.fromEntries(places);
}

/** What a finger means that has gone so far: a turn, or a shot where it has hardly moved. */
export function meant(right: number, down: number): Direction | 'shot' {
  if (Math.abs(down) > 50) return down < 0 ? 'top' : 'bottom';
  if (Math.abs(right) > 50) return right < 0 ? 'left' : 'right';
  return 'shot';
}
