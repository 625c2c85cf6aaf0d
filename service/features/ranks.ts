import type { Call, Feature } from '../feature';
import { bonds, favouriteUsers } from '../records/bonds';
import { shownGigs } from '../records/ledger';
import type { Content, Member } from '../world/types';

const ROWS = 50;

/** The leaderboards, over all time. */
export const ranks: Feature = {
  members: {
    '/app/social/ranks.php'(call) {
      const { world } = call;
      const { vovs } = bonds(world);
      const favourites = [...favouriteUsers(world).values()];
      const signed = world.contents.filter(({ anonymous }) => !anonymous);
      const written = countBy(signed);
      const questions = countBy(
        world.contentsOf('question_received').map(({ receiver }) => ({ author: receiver })),
      );
      const tops = countBy(signed.filter((content) => content.kind === 'poll' && content.isTop));
      const board = (type: string, figure: string, of: (member: Member) => number) =>
        ranked(call, of).map(({ member, value }, place) => ({
          id: member.id,
          rank: place + 1,
          pseudo: member.pseudo,
          profile_img: member.picture,
          profile_outline_color: member.outline,
          type,
          [figure]: value,
        }));
      return {
        usersContents: board('contents', 'contents', ({ id }) => written.get(id) ?? 0),
        usersGigs: board('gigs', 'gigs', (each) => shownGigs(each, call)),
        usersVov: board('vov', 'nbrDoublon', ({ id }) => vovs.get(id) ?? 0),
        dataUsersFavorites: board(
          'fav',
          'nbrDoublon',
          ({ id }) => favourites.filter((users) => users.has(id)).length,
        ),
        dataUsersQuestions: board('questions', 'nbrDoublon', ({ id }) => questions.get(id) ?? 0),
        dataUsersTopPolls: board('topPolls', 'score', ({ id }) => tops.get(id) ?? 0),
      };
    },
  },
};

function countBy(contents: Pick<Content, 'author'>[]): Map<number, number> {
  const counts = new Map<number, number>();
  for (const { author } of contents) counts.set(author, (counts.get(author) ?? 0) + 1);
  return counts;
}

function ranked({ world, member: viewer }: Call, of: (member: Member) => number) {
  return [...world.members.values()]
    .filter(({ id }) => id !== 1 && !world.areApart(viewer, id))
    .map((member) => ({ member, value: of(member) }))
    .filter(({ value }) => value > 0)
    .sort((one, other) => other.value - one.value)
    .slice(0, ROWS);
}
