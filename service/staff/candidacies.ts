/*
 * Lists the candidates of the current contest who still wait to be accepted, after adding eight of
 * the crowd once for each edition: `joined` remembers the edition's own map, so a second look adds
 * nobody, while a new map is filled again.
 */
import type { Candidate } from '../records/contest';
import { contestNow } from '../records/contest';
import type { World } from '../world/world';
import { crowd } from './cases';

const hopes = [
  'Je me présente parce que ma sœur a parié que je n’oserais pas',
  'Toujours de bonne humeur, sauf avant mon café',
  'Si je gagne, je me rase la tête en live',
  'Votez pour moi svp',
];

/**
 * A candidate with one of these faces is put in 'H', with any other in 'F'.
 */
const men = ['antoine', 'axel', 'enzo', 'felix', 'ilyes'];

/** To each edition some of the crowd apply too, when staff first look. */
const joined = new WeakSet<Map<number, Candidate>>();

export function candidacies(world: World): Candidate[] {
  const { candidates } = contestNow(world);
  const crowds = joined.has(candidates) ? [] : crowd(world).slice(160, 168);
  joined.add(candidates);
  crowds.forEach(({ id, picture }, place) => {
    const category = men.some((name) => picture === `${name}.svg`) ? 'H' : 'F';
    const speech = hopes[place % hopes.length]!;
    candidates.set(id, { id, category, speech, isAccepted: false, others: { 2: 3, 3: 0 } });
  });
  return [...candidates.values()].filter(({ isAccepted }) => !isAccepted);
}
