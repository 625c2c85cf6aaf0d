/*
 * Keeps the reviews of each world in one flat list, begun with samples, and rates members from it.
 * Nothing is stored per member: averageOf goes through the list at each call, so a change to a
 * review shows at once.
 */
import { DAY } from '../time';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import { paragraphs } from '../world/texts';
import type { World } from '../world/world';

export interface Review {
  id: number;
  author: number;
  about: number;
  note: number;
  comment: string;
  anonymous: boolean;
  date: number;
  /** Earlier versions, latest first. */
  history: { note: number; comment: string; date: number }[];
}

/** What members have said of each other's profiles. */
export const reviews = perWorld((world) => {
  const luck = new Luck(47);
  const words = paragraphs('reviews.txt').flat();
  const members = world.samples.map(({ id }) => id);
  return members.flatMap((about) =>
    luck.some(members, luck.between(0, 7)).flatMap((author): Review[] => {
      // Each line must be a number, a space and the words: "4 Sympa" gives note 4 and comment
      // "Sympa". A line of another form would throw here.
      const [, note, comment = ''] = /^(\d+) (.*)/.exec(luck.pick(words))!;
      if (author === about) return [];
      return [
        {
          id: world.nextId('review'),
          author,
          about,
          note: Number(note),
          comment,
          anonymous: luck.chance(0.2),
          date: Math.round(Date.now() - luck.between(1, 200) * DAY),
          history: [],
        },
      ];
    }),
  );
});

/** How a member is rated; profiles and conversations show it. */
export function averageOf(world: World, member: number) {
  // Anonymous reviews count like the others. Notes 4, 5 and 5 give 4.7; without any, the average
  // is 0 rather than NaN.
  const notes = reviews(world).flatMap(({ about, note }) => (about === member ? [note] : []));
  const sum = notes.reduce((total, note) => total + note, 0);
  return {
    nbReview: notes.length,
    avgReview: notes.length ? Math.round((sum / notes.length) * 10) / 10 : 0,
  };
}
