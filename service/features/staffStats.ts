/*
 * Counts members and contents for the staff's statistics pages. Figures are worked out from the
 * world at each request, with nothing stored between calls. Both handlers return labelled numbers
 * and use perDay for their curves, one with joining dates and the other with publication dates.
 */
import type { Feature } from '../feature';
import { fromLevel } from '../feature';
import { ageOf } from '../records/members';
import { fileOf } from '../staff/files';
import { DAY } from '../time';

const days = 7;

/** How many there are of everything. */
export const staffStats: Feature = {
  members: {
    '/app/admin/stats.php?loadUsersStat': fromLevel(3, ({ world }) => {
      const members = [...world.members.values()];
      // Both bounds are inclusive and the ranges adjoin, so a whole age from 0 to 200 falls in
      // exactly one.
      const ages = [
        ['Moins de 18 ans', 0, 17],
        ['18 à 24 ans', 18, 24],
        ['25 à 34 ans', 25, 34],
        ['35 ans et plus', 35, 200],
      ] as const;
      const count = (isOne: (member: (typeof members)[number]) => boolean) =>
        members.filter(isOne).length;
      return {
        statusCode: 1,
        Inscrits: members.length,
        'En ligne': count((member) => world.isOnline(member)),
        Suspendus: count(({ gates }) => gates.suspension !== null),
        'Inscriptions par jour': perDay(members.map(({ joined }) => joined)),
        'Âge des membres': Object.fromEntries(
          ages.map(([name, from, to]) => [
            name,
            count((member) => {
              const age = ageOf(member);
              // A member without a known age is in no group, so the groups can add up to less than
              // the number of members.
              return age !== null && age >= from && age <= to;
            }),
          ]),
        ),
        Appareils: {
          Android: count((one) => fileOf(world, one).platform === 'android'),
          iPhone: count((one) => fileOf(world, one).platform === 'ios'),
        },
      };
    }),

    '/app/admin/stats.php?loadContentsStats': fromLevel(3, ({ world }) => {
      const { contents, comments } = world;
      // Contents of a kind not listed here still count in the total, as do hidden ones.
      const kinds = [
        ['Sondages', 'poll'],
        ['Duels photos', 'poll_photos'],
        ['Publications', 'opinion'],
        ['Questions', 'question_received'],
      ] as const;
      return {
        statusCode: 1,
        Contenus: contents.length,
        Commentaires: comments.size,
        Masqués: contents.filter(({ isHidden }) => isHidden).length,
        'Contenus par jour': perDay(contents.map(({ date }) => date)),
        'Types de contenus': Object.fromEntries(
          kinds.map(([name, kind]) => [name, world.contentsOf(kind).length]),
        ),
      };
    }),
  },
};

/** How many fall on each of the last days; today at the end. */
function perDay(dates: number[]) {
  return Array.from({ length: days }, (_, place) => {
    // Each window is 24 hours ending at the present time of day, not a calendar day. With 7 days,
    // place 0 ends six days ago and place 6 ends now; on a Wednesday at 15:00 the last one starts
    // on Tuesday at 15:00.
    const end = Date.now() - (days - 1 - place) * DAY;
    // The label is the weekday on which the window ends, though part of the window usually lies in
    // the day before.
    const day = new Date(end).toLocaleDateString('fr-FR', { weekday: 'short' });
    // The start is left out and the end counted in, so neighbouring windows don't share their
    // border. Dates in the future are not counted.
    return { day, value: dates.filter((date) => date > end - DAY && date <= end).length };
  });
}
