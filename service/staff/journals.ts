import type { LiveEvent, OpenCall } from '../feature';
import { perWorld } from '../world/perWorld';
import type { World } from '../world/world';
import { activity } from './activity';
import { fileOf, momentOf } from './files';

const room = 300;

interface Stranger {
  id: number;
  member: number;
  page: string;
  token: string;
  date: number;
}

/** Requests in somebody's name with a key that isn't theirs, newest first. */
export const strangers = perWorld((): Stranger[] => []);

export function noteStranger(page: string, { fields, world }: OpenCall): void {
  const member = fields.number('idUserSession');
  if (!member) return;
  const all = strangers(world);
  // It may open another account: its beginning is enough to tell keys apart.
  const token = `${fields.text('token').slice(0, 4)}…`;
  all.unshift({ id: world.nextId('stranger'), member, page, token, date: Date.now() });
  all.length = Math.min(all.length, room);
}

interface Entry {
  id: number;
  /** In seconds. */
  date: number;
  type: string;
  text: string;
  color: string;
}

/** What the real-time service tells of itself, oldest first. */
export const serverLog = perWorld((): Entry[] => []);

/** Who comes and goes; whoever watches the log hears it at once. */
export function noteLine({ event, from, world, toMember }: LiveEvent): void {
  const member = world.members.get(from ?? 0);
  if (!member) return;
  const isGone = event === 'disconnect';
  const log: Entry = {
    id: world.nextId('server log'),
    date: Math.floor(Date.now() / 1000),
    type: 'socket',
    text: `${member.pseudo} ${isGone ? 's’est déconnecté' : 's’est connecté'}`,
    color: isGone ? 'rgb(230,230,230)' : 'green',
  };
  const all = serverLog(world);
  all.push(log);
  if (all.length > room) all.shift();
  for (const { id, staff } of world.members.values()) {
    if (staff > 2) toMember(id, 'Logs_new', { log });
  }
}

/** From when on the failures of an address count: staff have forgiven those before. */
export const forgiven = perWorld(() => new Map<string, number>());

/** Failed attempts to sign in, by the address that they came from. */
export function failedSignIns(world: World) {
  const found = new Map<string, { last: number; pseudo: string; count: number }>();
  for (const { action, code, member: who, date } of activity(world)) {
    const member = world.members.get(who ?? 0);
    if (action !== 'login' || code === 1 || !member) continue;
    const { ip } = fileOf(world, member);
    if (date <= (forgiven(world).get(ip) ?? 0)) continue;
    const known = found.get(ip) ?? { last: date, pseudo: member.pseudo, count: 0 };
    found.set(ip, { ...known, count: known.count + 1 });
  }
  return [...found].map(([ip, { last, pseudo, count }]) => ({
    id: ip,
    ip,
    attempt_last: momentOf(last),
    last_user_try: pseudo,
    attempt_nb: count,
  }));
}
