import { DAY, HOUR } from '../time';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { World } from '../world/world';
import { SERVICE_ID } from '../world/world';
import type { View } from './view';
import { ago } from './view';

/** A party that has ended. */
interface Result {
  game: string;
  players: readonly number[];
  winners: readonly number[];
  date: number;
}

export type Title = string | Record<'FR' | 'EN', string>;

/**
 * What members play with each other, by the key under which results are kept. `parties/` enters each
 * game here.
 */
export const titles = new Map<string, Title>();

const results = perWorld((world) => sampleResults(world));

export function keepResult(world: World, result: Omit<Result, 'date'>): void {
  results(world).push({ ...result, date: Date.now() });
}

/** Those with whom the member played last, and what. */
export function playedWith(view: View) {
  const { world, member } = view;
  const met = new Map<number, Result>();
  for (const result of results(world).toReversed()) {
    // Some games are played alone, though many have played them.
    if (!titles.has(result.game) || !result.players.includes(member.id)) continue;
    for (const id of result.players) if (id !== member.id && !met.has(id)) met.set(id, result);
  }
  return [...met].slice(0, 20).map(([id, { game, date }]) => {
    const other = world.person(id);
    const age = ago(date, view);
    const title = titles.get(game)!;
    return {
      id,
      pseudo: other.pseudo,
      nom: other.name,
      profile_img: other.picture,
      name_color: other.nameColor,
      gameName: typeof title === 'string' ? title : title[member.lang],
      datePlayed: member.lang === 'FR' ? `il y a ${age}` : `${age} ago`,
    };
  });
}

export const hasWon = (world: World, game: string, member: number): boolean =>
  results(world).some((result) => result.game === game && result.winners.includes(member));

export const winsAgainst = (world: World, game: string, winner: number, other: number): number =>
  results(world).filter(
    ({ players, winners, ...result }) =>
      result.game === game && winners.includes(winner) && players.includes(other),
  ).length;

/** Everybody who has played a game, by what they won. */
export function standings(world: World, game: string) {
  const rows = new Map<number, { id: number; totalWin: number; nbParties: number }>();
  for (const { players, winners, ...result } of results(world)) {
    if (result.game !== game) continue;
    for (const id of players) {
      const row = rows.get(id) ?? { id, totalWin: 0, nbParties: 0 };
      row.nbParties += 1;
      row.totalWin += Number(winners.includes(id));
      rows.set(id, row);
    }
  }
  return [...rows.values()]
    .sort((one, other) => other.totalWin - one.totalWin)
    .map((row, place) => ({ ...row, rank: place + 1 }));
}

/** Who has won most since then: ten points for each party. */
export function ranksSince({ world, member }: View, game: string, since: number) {
  const points = new Map<number, number>();
  for (const result of results(world)) {
    if (result.game !== game || result.date < since) continue;
    for (const id of result.winners) points.set(id, (points.get(id) ?? 0) + 10);
  }
  return [...points]
    .filter(([id]) => !world.areApart(member, id))
    .sort(([, one], [, other]) => other - one)
    .slice(0, 50)
    .map(([id, score], place) => {
      const { pseudo, picture } = world.person(id);
      return { id: place + 1, id_user: id, place: place + 1, pseudo, profile_img: picture, score };
    });
}

/** What the sample members have played over the last weeks. */
function sampleResults(world: World): Result[] {
  const luck = new Luck(412);
  const camille = world.sample('camille').id;
  // Those as whom one signs in have won nothing yet.
  const own = [SERVICE_ID, camille, world.sample('hugo').id, world.sample('nora').id];
  const others = [...world.members.keys()].filter((id) => !own.includes(id));
  const games = [...titles.keys(), 'quizz_day'];
  const played = games.flatMap((game) =>
    Array.from({ length: 220 }, (): Result => {
      const players = luck.some(others.slice(0, 28), 2);
      const date = Date.now() - HOUR - luck.next() ** 2 * 60 * DAY;
      return { game, players, winners: players.slice(0, 1), date };
    }),
  );
  const lost = others.slice(0, 7).map((id, place): Result => ({
    game: games[place]!,
    players: [camille, id],
    winners: [id],
    date: Date.now() - (place + 1) * 5 * HOUR,
  }));
  return [...played, ...lost].sort((one, other) => one.date - other.date);
}
