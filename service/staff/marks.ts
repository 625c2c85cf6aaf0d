import { reviews } from '../records/reviews';
import { HOUR } from '../time';
import { perWorld } from '../world/perWorld';
import type { World } from '../world/world';
import { crowd } from './cases';

/** The newest mark that staff have looked at. */
export const newestSeen = perWorld(() => ({ id: 0 }));

/** Bad marks that they haven't. */
export function newMarks(world: World): number {
  sampleMarks(world);
  return reviews(world).filter(({ id, note }) => note < 5 && id > newestSeen(world).id).length;
}

/** Some that want a look; the members of the sample world are kinder to each other. */
export const sampleMarks = perWorld((world): true => {
  const words = [
    'Profil bidon',
    'Ne répond jamais',
    'Insultes en privé, fuyez',
    '',
    'Photos volées',
  ];
  const people = crowd(world).slice(120, 140);
  words.forEach((comment, place) =>
    reviews(world).push({
      id: world.nextId('review'),
      author: people[place]!.id,
      about: people[place + 10]!.id,
      note: 1 + (place % 4),
      comment,
      anonymous: place === 2,
      date: Date.now() - place * HOUR,
      history: [],
    }),
  );
  return true;
});
