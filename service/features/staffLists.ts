import type { Call, Feature } from '../feature';
import { fromLevel } from '../feature';
import { ago } from '../records/view';
import { crowd, openCases } from '../staff/cases';
import { findItem } from '../staff/contents';
import { countryOf, fileOf } from '../staff/files';
import { reports } from '../staff/reported';
import { openContents } from '../staff/samples';
import { DAY, HOUR } from '../time';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { rowOf } from './staffQueues';

const sources = ['Par un ami', 'Sur TikTok', 'Dans le store', 'Une story Instagram'];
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

/** Lists of members who stand out, whole. */
export const staffLists: Feature = {
  members: {
    '/app/admin/users/userPinned.php': ({ world }) =>
      users([...world.members.values()], (member) => {
        const { pin } = fileOf(world, member);
        return pin && { pseudoUser: pin.by, tag: pin.text };
      }),

    '/app/admin/users/userLastRegistered.php': (call) =>
      users(newcomers(call.world), (member) => {
        const { hasVpn, platform } = fileOf(call.world, member);
        return {
          spendTime: `${(member.id % 9) + 1} h`,
          country: countryOf(member),
          hasVpn: Number(hasVpn),
          disabled: Number(!!member.gates.verification),
          banned: Number(!!member.gates.suspension),
          platform,
          date_register: ago(member.joined, call),
        };
      }),

    '/app/admin/users/userLastConnected.php': fromLevel(3, (call) => {
      const { world } = call;
      const all = [...world.members.values()].filter((member) => world.isOnline(member));
      return {
        ...users(all, (member) => ({
          registerDay: Math.floor((Date.now() - member.joined) / DAY),
          spendTime: `${(member.id % 9) + 1} h`,
          isOnline: 1,
          last_activity: ago(Date.now(), call),
        })),
        countConnectedUsers: all.length,
      };
    }),

    '/app/admin/users/userConnectedSince.php': fromLevel(3, (call) =>
      users(newest(call).slice(0, 12), ({ id }) => ({
        spendTime: `${(id % 8) + 2} mois`,
        connexion_date: ago(Date.now() - (id % 20) * HOUR, call),
        last_activity: ago(Date.now() - (id % 20) * HOUR, call),
      })),
    ),

    '/app/admin/users/userBlocked.php': (call) => ({ statusCode: 1, dataUsers: blocked(call) }),

    '/app/admin/users/userSpam.php?action=showLastSpam': (call) =>
      users(newest(call).slice(24, 40), ({ id }) => ({
        id_user: id,
        blocked_number: (id % 5) + 1,
        blocked_time: ago(Date.now() - (id % 20) * HOUR, call),
        until: id % 3 ? 'dans 2 h' : null,
        msg_blocked: 'Gagne 500 € par jour, écris-moi vite !',
      })),

    '/app/admin/users/userQuestionKnowRozider.php': fromLevel(3, (call) => {
      const fresh = seeNew(call.world, 'userDiscoverQuestion');
      return users(newest(call).slice(0, 16), (member) => ({
        answer: sources[member.id % sources.length],
        date: ago(Date.now() - (member.id % 30) * HOUR, call),
        platform: fileOf(call.world, member).platform,
        seen: Number(!fresh.has(member)),
      }));
    }),

    '/app/admin/users/userSuspectSearchShow.php'(call) {
      const fresh = seeNew(call.world, 'suspectSearch');
      const dataUsers = suspects(call, fresh);
      return { statusCode: 1, dataUsers, dataMessages: suspectMessages(call) };
    },

    '/app/admin/users/userBan.php?lastBan'(call) {
      const { world } = call;
      openCases(world);
      const dataLastBan = [...world.members.values()]
        .flatMap((member) => {
          const { ban } = fileOf(world, member);
          const { suspension } = member.gates;
          return ban && suspension ? [{ member, ban, reason: suspension.reason }] : [];
        })
        .sort((one, other) => other.ban.date - one.ban.date)
        .map(({ member, ban, reason }) => ({
          id: member.id,
          id_user: member.id,
          ...rowOf(member),
          banned_by: ban.by,
          date: ago(ban.date, call),
          reason,
        }));
      return { statusCode: 1, dataLastBan };
    },
  },
};

/** Who has joined last. */
export const newcomers = (world: World): Member[] =>
  [...new Set([...world.members.values(), ...crowd(world)])]
    .sort((one, other) => other.joined - one.joined)
    .slice(0, 50);

/** Accounts of the crowd that wait in no queue. */
const newest = ({ world }: Call) => crowd(world).slice(120, 160);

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
const rows = (members: Member[], facts: (member: Member) => object | null) =>
  members.flatMap((member) => {
    const told = facts(member);
    return told ? [{ id: member.id, ...rowOf(member), ...told }] : [];
  });

const users = (members: Member[], facts: (member: Member) => object | null) => ({
  statusCode: 1,
  dataUsers: rows(members, facts),
});
