import { lobbyQuestions } from '../../shared/ask/lobby';
import { tryParty } from '../../shared/ask/tryParty';
import { gameEvents } from '../frame/gameEvents';
import type { Room, RoomAct, RoomEvent, RoomRules } from './game';
import { endEvents, roomEvents } from './game';
import { noParty } from './meet';
import { goesOn } from './party';
import { roomStep } from './step';

type Posted = [by: string, action: string, fields: Record<string, string | number>];

interface Outside<Table> {
  /** The service hears it; true where nobody else does. */
  serves?: (name: string, data: object, from: string) => unknown;
  /** What a phone begins with. */
  opened?: (id: string) => Partial<Room<Table>>;
}

/**
 * Phones with a game for a room, for tests, on a line on which they hear each other a moment later. The service
 * opens parties and tells whose line is gone.
 */
export function tryRoom<Table, Play extends { type: string }>(
  rules: RoomRules<Table, Play>,
  count: number,
  { serves, opened }: Outside<Table> = {},
) {
  const { prefix } = rules;
  const players = Array.from({ length: count }, (_, at) => `${at + 1}`).map((idUser) => ({
    ...{ idUser, pseudo: `p${idUser}`, profileImg: '' },
  }));
  const connected = new Set<string>();
  const waiting = players.map((): (() => void)[] => []);
  const waitingOf = (id: string) => waiting[Number(id) - 1]!;
  const posts: Posted[] = [];
  const said: string[] = [];
  let parties = 0;

  const phones = players.map((player) => {
    const { idUser } = player;
    const common = { hasPenality: false, launchInstantly: false, friends: null, partyType: 1 };
    const phone = tryParty<Room<Table>, Play | RoomEvent<Table>, RoomAct>(
      {
        start: {
          ...{ ...noParty, ...common, currentParties: [], stage: 'home' },
          ...{ me: { ...player, nom: '' }, table: rules.table({})!, ...opened?.(idUser) },
        },
        step: (now, event) => roomStep(rules, now, event),
        goesOn: (now) => goesOn(rules, now),
        hears: {
          ...lobbyQuestions,
          ...endEvents,
          ...gameEvents(prefix, roomEvents(rules.table)),
          ...rules.hears,
        },
      },
      {
        // What is said without a line waits for it.
        send(event, data) {
          if (connected.has(idUser)) pass(event, data, idUser);
          else waitingOf(idUser).push(() => pass(event, data, idUser));
        },
        act(act) {
          if (act.do === 'say') said.push(act.words);
          if (act.do === 'post') posts.push([idUser, act.action, act.fields]);
          if (act.do === 'open') {
            parties += 1;
            phone.tell({ type: 'opened', partyID: String(parties) });
          }
        },
        renew() {
          cut(idUser);
          mend(idUser);
        },
      },
    );
    return phone;
  });

  function pass(event: string, data: object, from = ''): void {
    if (serves?.(event.replace(`${prefix}_`, ''), data, from) === true) return;
    const isStart = event === `${prefix}_start_party`;
    const playersConcerned = isStart && (data as { playersSort: string[] }).playersSort;
    const told = JSON.stringify(isStart ? { data, playersConcerned } : data);
    const there = new Set(connected);
    setTimeout(() => {
      phones.forEach((phone, at) => {
        const { idUser } = players[at]!;
        if (there.has(idUser) && connected.has(idUser)) phone.hear(event, JSON.parse(told));
      });
    }, 50);
  }

  /** The line of a phone breaks, and everybody else hears of it. */
  function cut(id: string): void {
    connected.delete(id);
    phones[Number(id) - 1]!.line(false);
    tell('DELETE_PLAYER', { idUser: id });
  }
  function mend(id: string): void {
    connected.add(id);
    for (const say of waitingOf(id).splice(0)) say();
    phones[Number(id) - 1]!.line(true);
  }
  const tell = (name: string, data: object) => pass(`${prefix}_${name}`, data);

  for (const { idUser } of players) mend(idUser);
  return {
    phones,
    posts,
    said,
    cut,
    /** Neither the phone nor the service notices that its line hangs. */
    hang: (id: string) => void connected.delete(id),
    mend,
    /** The service says it to all who are there. */
    tell,
    rooms: () => phones.map((phone) => phone.state()),
    /** The service has gathered strangers, and asks one of them to open the party. */
    begin(launcher = '1'): void {
      for (const phone of phones) phone.tell({ type: 'find' });
      tell('SET_NEW_PLAYER_LOBBY', { dataUsers: players });
      tell('SERVER_ASK_TO_LAUNCH_PARTY', { idUser: launcher });
    },
    end: () => phones.forEach((phone) => phone.end()),
  };
}
