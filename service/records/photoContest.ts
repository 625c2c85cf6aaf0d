/*
 * Holds one photo contest per world, begun with five sample entries. Entries are keyed by their
 * author, so a member has at most one, and contestEntry has to walk them to find one by its own
 * id.
 */
import { perWorld } from '../world/perWorld';
import type { World } from '../world/world';

interface Entry {
  id: number;
  photo: string;
  legend: string;
  votes: Set<number>;
}

/** By member: what they entered, and whom they voted for. */
export const contests = perWorld((world) => {
  const samples = [
    ['lea.mrtn', 'beach', 'Dernier bain de l’année'],
    ['hugo', 'city', ''],
    ['tom.jrd', 'dunes', 'Trois nuits sans douche'],
    ['maya_xo', 'night', 'On voyait la Voie lactée'],
    ['zoe.lmbrt', 'snow', ''],
  ] as const;
  const members = world.samples.map(({ id }) => id);
  // With enough sample members, the entries start with 6, 7, 8, 6 and 7 votes, from the same
  // stretch of members.
  const entries = new Map<number, Entry>(
    samples.map(([name, photo, legend], place) => [
      world.sample(name).id,
      {
        id: world.nextId('photo entry', 700),
        photo: `${photo}.svg`,
        legend,
        votes: new Set(members.slice(20, 26 + (place % 3))),
      },
    ]),
  );
  return { entries, votes: new Map<number, number>() };
});

/** A photo of the contest that runs, by its id. */
export function contestEntry(world: World, id: number) {
  const { entries } = contests(world);
  // An unknown id leaves both names undefined, and the result is undefined too.
  const [author, entry] = [...entries].find(([, each]) => each.id === id) ?? [];
  return author && entry
    ? { author, photo: entry.photo, remove: () => void entries.delete(author) }
    : undefined;
}
