/*
 * Shows staff the activity of members and of the service, and sends the service's log over the
 * socket on request. Most views start from activity(world), filter it by id, day or action, and
 * turn the lines into rows through shown or accounts. The panel polls with the id of the last line
 * it has, so ids must grow and the newest line must come first. Connecting and disconnecting
 * sockets go straight to noteLine.
 */
import type { Feature } from '../feature';
import { fromLevel } from '../feature';
import type { Line } from '../staff/activity';
import { activity, showLine } from '../staff/activity';
import { failedSignIns, forgiven, noteLine, serverLog, strangers } from '../staff/journals';
import { fileOf, momentOf, rowOf } from '../staff/files';
import { DAY } from '../time';
import type { World } from '../world/world';

const path = '/app/admin/Logs.php';
/**
 * Gives year, month and day in UTC. The names offered as oldLogs and the days compared in the old
 * logs both come from here, so they match as text.
 */
const dayOf = (date: number) => new Date(date).toISOString().slice(0, 10);

/** What members and the service itself do, line by line. */
export const staffLogs: Feature = {
  members: {
    [`${path}?loadHome`]: ({ world }) => ({
      statusCode: 1,
      logs: shown(activity(world).slice(0, 500), world),
      lastLine: activity(world)[0]?.id ?? 0,
      oldLogs: [1, 2, 3].map((days) => dayOf(Date.now() - days * DAY)),
    }),

    /** What has come since the line that the panel has; one that isn't there yet is from another day. */
    [`${path}?type=getLastLog`]: fromLevel(3, ({ fields, world }) => {
      const last = fields.number('lastID');
      const all = activity(world);
      const newest = all[0]?.id ?? 0;
      const logs = all.filter((line) => line.id > last).slice(0, 100);
      // needReset is 1 when the panel's id is higher than the newest: with 120 there and 80 here
      // nothing is newer, so logs is empty and the panel is told to start over. An empty log
      // counts as 0.
      return {
        statusCode: 1,
        logs: shown(logs, world),
        loadedLines: logs.map((line) => line.id),
        lastLine: newest,
        needReset: Number(last > newest),
      };
    }),

    [`${path}?type=getLastConnected`]: fromLevel(3, ({ world }) => ({
      statusCode: 1,
      dataUsers: [...world.members.values()]
        .filter((member) => world.isOnline(member))
        .slice(0, 40)
        .map((member) => ({ id: member.id, ...rowOf(member) })),
    })),

    [`${path}?typeLogs=oldLogs`]: ({ fields, world }) => {
      const day = fields.text('logName');
      const all = activity(world);
      // "current" takes all lines, without looking at their day; a day with no lines gives an
      // empty list.
      const logs = day === 'current' ? all : all.filter(({ date }) => dayOf(date) === day);
      return { statusCode: 1, logs: shown(logs, world) };
    },

    [`${path}?typeLogs=admin`]: fromLevel(3, ({ world }) => {
      const logs = activity(world).filter(({ action }) => action.startsWith('admin_'));
      return { statusCode: 1, logs: shown(logs, world) };
    }),

    // toReversed works on a copy, so the service's own log keeps its order; reverse would turn it
    // round at each request.
    [`${path}?typeLogs=nodeJS`]: ({ world }) => ({
      statusCode: 1,
      logs: serverLog(world).toReversed(),
    }),

    [`${path}?typeLogs=connexions`]: ({ world }) => ({
      statusCode: 1,
      logs: accounts('login', world),
      dataAttempts: failedSignIns(world),
    }),

    [`${path}?typeLogs=registers`]: ({ world }) => ({
      statusCode: 1,
      logs: accounts('user_register', world),
    }),

    [`${path}?typeLogs=suspectAccess`]: ({ world }) => ({
      statusCode: 1,
      logs: strangers(world).map(({ id, member: who, page, token, date }) => {
        // The account may be gone by now. The line is still shown, with null for pseudo and
        // picture and an empty address.
        const member = world.members.get(who);
        return {
          id,
          id_user: who,
          pseudo: member?.pseudo ?? null,
          profile_img: member?.picture ?? null,
          ip: member ? fileOf(world, member).ip : '',
          page,
          token,
          date: momentOf(date),
        };
      }),
    }),

    '/app/admin/users/userProfile.php?deleteAttemptIP'({ fields, world }) {
      // Keyed by the address as sent, with the moment of forgiving as value; a second request for
      // the same address moves that moment on.
      forgiven(world).set(fields.text('deleteAttemptIP'), Date.now());
    },
  },

  events: {
    onConnectedSocket: noteLine,
    disconnect: noteLine,
    Logs_sendAll({ from, toSender, world }) {
      // A socket without a member counts as id 0, and an unknown member as level 0. Below level 3
      // nothing is sent back, not even a refusal.
      if ((world.members.get(from ?? 0)?.staff ?? 0) < 3) return;
      // The log travels as text inside the message, so the receiver has to parse it once more.
      const logs = JSON.stringify({ logs: serverLog(world) });
      toSender('Logs_receiveAll', { idUser: from, logs });
    },
  },
};

const shown = (lines: Line[], world: World) => lines.map((line) => showLine(line, world));

/** With what somebody has signed in or up. */
const accounts = (wanted: string, world: World) =>
  activity(world).flatMap(({ id, action, code, date, member: who }) => {
    const member = world.members.get(who ?? 0);
    // Lines of other actions and lines whose member no longer exists fall out here. Address and
    // device are those in the file now, not those of the moment the line was written.
    if (action !== wanted || !member) return [];
    const { ip, device } = fileOf(world, member);
    return [
      {
        id: wanted === 'login' ? id : member.id,
        identifiant: member.pseudo,
        pseudo: member.pseudo,
        profile_img: member.picture,
        email: member.email,
        number: member.phone,
        ip,
        deviceID: device,
        statusCode: code,
        date: momentOf(date),
      },
    ];
  });
