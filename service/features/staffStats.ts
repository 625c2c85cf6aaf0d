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
        figures: [
          { name: 'Inscrits', value: members.length },
          { name: 'En ligne', value: count((member) => world.isOnline(member)) },
          { name: 'Suspendus', value: count(({ gates }) => gates.suspension !== null) },
        ],
        daysOf: 'Inscriptions par jour',
        days: perDay(members.map(({ joined }) => joined)),
        shares: [
          {
            title: 'Âge des membres',
            parts: ages.map(([name, from, to]) => ({
              name,
              value: count((member) => {
                const age = ageOf(member);
                return age !== null && age >= from && age <= to;
              }),
            })),
          },
          {
            title: 'Appareils',
            parts: [
              { name: 'Android', value: count((one) => fileOf(world, one).platform === 'android') },
              { name: 'iPhone', value: count((one) => fileOf(world, one).platform === 'ios') },
            ],
          },
        ],
      };
    }),

    '/app/admin/stats.php?loadContentsStats': fromLevel(3, ({ world }) => {
      const { contents, comments } = world;
      const kinds = [
        ['Sondages', 'poll'],
        ['Duels photos', 'poll_photos'],
        ['Publications', 'opinion'],
        ['Questions', 'question_received'],
      ] as const;
      return {
        statusCode: 1,
        figures: [
          { name: 'Contenus', value: contents.length },
          { name: 'Commentaires', value: comments.size },
          { name: 'Masqués', value: contents.filter(({ isHidden }) => isHidden).length },
        ],
        daysOf: 'Contenus par jour',
        days: perDay(contents.map(({ date }) => date)),
        shares: [
          {
            title: 'Types de contenus',
            parts: kinds.map(([name, kind]) => ({ name, value: world.contentsOf(kind).length })),
          },
        ],
      };
    }),
  },
};

/** How many fall on each of the last days; today at the end. */
function perDay(dates: number[]) {
  return Array.from({ length: days }, (_, place) => {
    const end = Date.now() - (days - 1 - place) * DAY;
    const day = new Date(end).toLocaleDateString('fr-FR', { weekday: 'short' });
    return { day, value: dates.filter((date) => date > end - DAY && date <= end).length };
  });
}
