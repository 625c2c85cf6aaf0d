import { DAY } from '../time';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import type { View } from './view';

/** Two best friends: a member has one at a time. */
interface Pair {
  members: [number, number];
  name: string;
  since: number;
}

/** What ties members to each other beside following. */
export const bonds = perWorld((world) => {
  const id = (pseudo: string) => world.sample(pseudo).id;
  const camille = id('camille');
  return {
    pairs: [
      {
        members: [id('awa.officiel'), id('lea.mrtn')],
        name: 'Meilleur(e) ami(e)',
        since: Date.now() - 412 * DAY,
      },
    ] as Pair[],
    /** Requests to be best friends: who asks whom, and under which name. */
    requests: [{ from: id('hugo'), to: camille, name: 'Acolyte' }],
    vovs: new Map<number, number>([
      [camille, 12],
      [id('hugo'), 3],
      [id('awa.officiel'), 1204],
    ]),
    /** Who likes the first, second and third picture of each member. */
    pictureLikes: new Map<number, [Set<number>, Set<number>, Set<number>]>(),
    /** Who may see what a member answers, and who would like to. */
    activity: new Map([
      [
        camille,
        { allowed: [id('lea.mrtn')], asking: [id('noah_b'), id('zoe.lmbrt'), id('tom.jrd')] },
      ],
    ]),
    /** Whose contents are announced to whom, as "from to". */
    announced: new Set<string>(),
  };
});

export function activityOf(world: World, member: number) {
  const { activity } = bonds(world);
  const own = activity.get(member) ?? { allowed: [], asking: [] };
  activity.set(member, own);
  return own;
}

export const pairOf = (world: World, { id }: Member) =>
  bonds(world).pairs.find(({ members }) => members.includes(id));

/** Whom a member's profile shows as their best friend. */
export function bestFriendOf(member: Member, { world, member: viewer }: View) {
  const pair = pairOf(world, member);
  const friend = world.members.get(pair?.members.find((id) => id !== member.id) ?? 0);
  if (!pair || !friend || world.areApart(viewer, friend.id)) return { isUserBFF: null };
  return {
    isUserBFF: 1,
    BFF_idUser: friend.id,
    BFF_pseudo: friend.pseudo,
    BFF_nom: friend.name,
    BFF_profileImg: friend.picture,
    BFF_name: pair.name,
    BFF_date: dayOf(pair.since, viewer),
    BFF_unread: world.messages.filter(
      ({ from, to, isRead }) =>
        from === friend.id && to === member.id && member === viewer && !isRead,
    ).length,
  };
}

export const dayOf = (date: number, { lang }: Member) =>
  new Intl.DateTimeFormat(lang === 'FR' ? 'fr-FR' : 'en-GB', { dateStyle: 'long' }).format(date);

/** Whom members keep at the top of their lists. */
export const favouriteUsers = perWorld(() => new Map<number, Set<number>>());
