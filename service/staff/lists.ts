import type { Call } from '../feature';
import { ago } from '../records/view';
import { HOUR } from '../time';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { crowd } from './cases';
import { findItem } from './contents';
import { rowOf } from './files';
import { reports } from './reported';
import { openContents } from './samples';

const searches = ['faux papiers', 'acheter des abonnés', 'compte piraté'];

/** Whose rows no staff member has seen yet, by the names of the counters. */
const unseen = perWorld((world) => {
  const some = (from: number, to: number) =>
    new Set(
      crowd(world)
        .slice(from, to)
        .filter(({ id }) => id % 4 === 0),
    );
  return {
    suspectSearch: some(137, 150),
    userDiscoverQuestion: some(120, 136),
    userReasonDelete: some(160, 180),
  };
});

type Counter = keyof ReturnType<typeof unseen>;

export const countUnseen = (world: World, counter: Counter) => unseen(world)[counter].size;

/** Opening the list is seeing it. */
export function seeNew(world: World, counter: Counter): ReadonlySet<Member> {
  const rows = new Set(unseen(world)[counter]);
  unseen(world)[counter].clear();
  return rows;
}

/** Who has joined last. */
export const newcomers = (world: World): Member[] =>
  [...new Set([...world.members.values(), ...crowd(world)])]
    .sort((one, other) => other.joined - one.joined)
    .slice(0, 50);

/** Accounts of the crowd that wait in no queue. */
export const newest = ({ world }: Call) => crowd(world).slice(120, 160);

/** Who has looked for what nobody should. */
export const suspects = (call: Call, fresh?: ReadonlySet<Member>) =>
  rows(newest(call).slice(17, 30), (member) => ({
    id_user: member.id,
    search: searches[member.id % searches.length],
    date: ago(Date.now() - (member.id % 30) * HOUR, call),
    adminSeen: Number(!fresh?.has(member)),
  }));

/** Private messages that the service has reported by itself. */
export function suspectMessages(call: Call): object[] {
  openContents(call.world);
  const found = reports(call.world).filter(({ isAuto, kind }) => isAuto && kind === 'msg');
  return [...new Set(found.map(({ object }) => object))].flatMap(
    (id) => findItem(call, 'msg', id)?.show() ?? [],
  );
}

/** Whom many have blocked today. */
export const blocked = (call: Call) =>
  rows(newest(call).slice(12, 24), ({ id }) => ({ id_blocked: id, nbr_doublon: (id % 14) + 3 }));

/** What `facts` gives nothing for isn't in the list. */
export const rows = (members: Member[], facts: (member: Member) => object | null) =>
  members.flatMap((member) => {
    const told = facts(member);
    return told ? [{ id: member.id, ...rowOf(member), ...told }] : [];
  });
