/*
 * Gives staff the full lists behind the panel: pinned, new, connected, blocked, suspect and banned
 * members, among others. Most handlers choose the members and pass them to users with a function
 * that adds the facts special to that list; the rest of the row comes from the helpers in the
 * staff modules. Facts that the world doesn't hold are worked out from the member's id, so they
 * stay the same from one request to the next.
 */
import type { Feature } from '../feature';
import { fromLevel } from '../feature';
import { ago } from '../records/view';
import { openCases } from '../staff/cases';
import { countryOf, fileOf, rowOf } from '../staff/files';
import {
  blocked,
  newcomers,
  newest,
  rows,
  seeNew,
  suspectMessages,
  suspects,
} from '../staff/lists';
import { DAY, HOUR } from '../time';
import type { Member } from '../world/types';

/**
 * Chosen by id modulo the length: member 10 gets the entry at index 2. Adding a source changes the
 * answers of members already shown.
 */
const sources = ['Par un ami', 'Sur TikTok', 'Dans le store', 'Une story Instagram'];

/** Lists of members who stand out, whole. */
export const staffLists: Feature = {
  members: {
    '/app/admin/users/userPinned.php': ({ world }) =>
      users([...world.members.values()], (member) => {
        const { pin } = fileOf(world, member);
        // Without a pin this gives null instead of facts, which rows accepts.
        return pin && { pseudoUser: pin.by, tag: pin.text };
      }),

    '/app/admin/users/userLastRegistered.php': (call) =>
      users(newcomers(call.world), (member) => {
        const { hasVpn, platform } = fileOf(call.world, member);
        // The hours run from 1 to 9: id 14 leaves 5, so "6 h". Flags go out as 0 or 1, and a gate
        // counts as set as soon as it holds an object, whatever its status.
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
      // Days are rounded down, so somebody who joined 36 hours ago shows 1. The last activity is
      // now because the list holds just those who are online.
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
      // Taken once before the rows are built, so that each row is compared with the same set;
      // those in it go out with seen 0.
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
      // The fresh set is handed on to suspects here, while the preview on the first page calls it
      // without one.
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
          // Who banned and when is in the staff file, the reason in the gate. A member needs both
          // to be listed; returning an empty array drops the others and lets the types below count
          // on both.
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

/**
 * Wraps the rows in the answer the app expects. Being a const below its callers, it can be used in
 * the handlers, which run after the module has loaded, but not while staffLists itself is being
 * built.
 */
const users = (members: Member[], facts: (member: Member) => object | null) => ({
  statusCode: 1,
  dataUsers: rows(members, facts),
});
