import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import { tryParty } from '../../shared/ask/tryParty';
import type { CurrentLive } from '../../shared/state/live';
import { dispatch } from '../../shared/state/store';
import type { GameKey } from '../../shared/ui/games';
import { games } from '../../shared/ui/games';
import { lobbyHears } from './heard';
import type { Lobby, LobbyAct, LobbyEvent } from './lobby';
import { goesOn, lobbyStep } from './step';

mock.timers.enable({ apis: ['setInterval', 'setTimeout', 'Date'], now: 1e6 });

type Told = Record<string, unknown>;
type Send = (event: string, data: object) => void;
type Seat = { idUser: string; isPresent: boolean };
interface Phone {
  hear: (event: string, data: Told) => void;
  /** The app goes to the background, and comes back. */
  front: (on: boolean) => void;
  launch: () => void;
  /** With whom the game opens, as far as the lobby tells. */
  plays: () => string[] | undefined;
  end: () => void;
}

const person = (id: string) => ({ id, pseudo: id, profile_img: '' });

function thisPhone(me: string, host: string, game: GameKey, isLive: boolean, send: Send): Phone {
  let plays: string[] | undefined;
  const own = { idUser: me, pseudo: me, profileImg: '', isPresent: true, team: '' };
  const isHost = host === me;
  const start: Lobby = {
    ...{ game, partyType: 1, me: own, isHost, players: [own], stage: 'open' },
    ...{ former: [], confirmed: [] },
    ...{ announced: [], withdrawn: [], isSure: isHost, isReconnecting: false },
    ...{ dataQuizz: null, partySettings: null, liveRoom: isLive ? 'room7' : null },
    host: isHost ? person(me) : { ...person(host), pseudo: '' },
  };
  const phone = tryParty<Lobby, LobbyEvent, LobbyAct>(
    { start, step: lobbyStep, goesOn, hears: lobbyHears },
    {
      send,
      act(act) {
        if (act.do !== 'open') return;
        const { handOver } = act;
        plays = 'players' in handOver ? handOver.players : [me, handOver.launchWith].toSorted();
      },
      renew() {
        phone.line(false);
        setTimeout(() => phone.line(true), 300);
      },
    },
  );
  phone.line(true);
  if (!isLive && isHost) {
    for (const id of ['2', '3'].slice(0, games[game].seats - 1)) {
      phone.tell({ type: 'invite', person: person(id) });
    }
  } else if (!isLive) phone.tell({ type: 'accepted', host: person(host) });
  return {
    hear: phone.hear,
    front(on) {
      phone.tell({ type: on ? 'back' : 'away', at: Date.now() });
      phone.line(on);
    },
    launch: () => phone.tell({ type: 'launch' }),
    plays: () => plays,
    end: phone.end,
  };
}

/** One with an earlier version, which takes over all that it is told. */
function earlierPhone(me: string, host: string, game: GameKey, isLive: boolean, send: Send): Phone {
  const isHost = host === me;
  const isForTwo = games[game].seats === 2;
  const pair = (idElseUser: unknown) => ({ idUserSession: me, idElseUser });
  let seats: Seat[] = [{ idUser: me, isPresent: true }];
  let ready: unknown[] = [];
  let plays: string[] | undefined;
  let isOut = false;
  let lost: ReturnType<typeof setTimeout> | undefined;
  const ids = () => seats.map(({ idUser }) => idUser);
  const announce = () =>
    send('tovregame_user_online', {
      ...pair(host),
      ...(isLive && { idUser: me, isPresent: false }),
    });

  if (!isHost) announce();
  else if (!isLive && !isForTwo) {
    seats.push({ idUser: '2', isPresent: false }, { idUser: '3', isPresent: false });
  }

  const heard: Record<string, (data: Told) => void> = {
    user_online(data) {
      const { idUserSession: from, idElseUser: to } = data;
      if (isForTwo) return;
      if (!isHost && from === host) seats = data.playersInfos as Seat[];
      if (!isHost || to !== me) return;
      // Also to who has a seat.
      if (isLive && seats.filter(({ isPresent }) => isPresent).length === games[game].seats) {
        return send('tovregame_user_invit', { answer: -1, idUserSession: from });
      }
      const seat = seats.find(
        ({ idUser }) => idUser === data.idUser || (!isLive && idUser === from),
      );
      if (seat) seat.isPresent = true;
      else if (isLive) seats.push({ ...data, isPresent: true } as unknown as Seat);
      const userSelected = { ...person(me), nom: '' };
      const told = { playersInfos: seats, players: ids(), userSelected, partyType: 1 };
      send('tovregame_user_online', { ...pair(from), pseudo: from, profileImg: '', ...told });
    },
    user_invit({ answer, idUserSession, idElseUser }) {
      if (answer === -1 && !idElseUser && idUserSession === me) isOut = true;
    },
    user_ask_lobby_infos({ idUserSession: from, idElseUser: to }) {
      if (to !== me) return;
      const infosLobby = { playersInfos: seats, players: ids(), usersReadyServer: ready };
      send('tovregame_user_receive_lobby_infos', { ...pair(from), infosLobby });
    },
    user_receive_lobby_infos({ idElseUser: to, infosLobby }) {
      if (to !== me || !lost) return;
      clearTimeout(lost);
      lost = undefined;
      const { playersInfos, usersReadyServer } = infosLobby as Told;
      [seats, ready] = [playersInfos as Seat[], usersReadyServer as string[]];
    },
    ask_online_confirm({ idUserSession: from, usersConcernedID }) {
      if ((usersConcernedID as string[]).includes(me)) send('tovregame_online_confirm', pair(from));
    },
    online_confirm({ idUserSession: from, idElseUser: to }) {
      if (to === me) ready.push(from);
    },
    party_launch({ idUserSession: from, usersConcernedID, idElseUser: to }) {
      if (isHost || from !== host) return;
      if (isForTwo && to === me) plays = [host, me];
      if (!isForTwo && (usersConcernedID as string[]).includes(me)) {
        plays = usersConcernedID as string[];
      }
    },
  };

  return {
    hear(event, data) {
      if (!isOut && !plays) heard[event.slice('tovregame_'.length)]?.(data);
    },
    front(on) {
      if (!on) return;
      const other = isForTwo ? (isHost ? '2' : host) : ids().find((id) => id !== me);
      send('tovregame_user_ask_lobby_infos', pair(other));
      lost = setTimeout(() => (isOut = true), 5000);
      if (isLive && !isHost) announce();
    },
    launch() {
      const usersConcerned = seats.filter(({ isPresent }) => isPresent);
      const usersConcernedID = usersConcerned.map(({ idUser }) => idUser);
      send('tovregame_ask_online_confirm', { idUserSession: me, usersConcernedID });
      setTimeout(() => {
        if (isOut || !usersConcernedID.every((id) => ready.includes(id))) return;
        const whom = isForTwo ? { idElseUser: '2' } : { usersConcerned, usersConcernedID };
        send('tovregame_party_launch', { idUserSession: me, game, ...whom });
        plays = isForTwo ? [me, '2'] : usersConcernedID;
      }, 1500);
    },
    plays: () => plays,
    end: () => clearTimeout(lost),
  };
}

test('friends with both versions begin together, whoever hosts and whoever was away', () => {
  for (const [game, isLive, earlier] of [
    ['connectfour', false, '1'],
    ['connectfour', false, '2'],
    ['uno', false, '1'],
    ['uno', false, '23'],
    ['uno', true, '1'],
    ['uno', true, '24'],
  ] as const) {
    const all = ['1', '2', '3', '4'].slice(0, isLive ? 4 : Math.min(3, games[game].seats));
    const dataUsers = all.map((idUser) => ({ idUser }));
    const value = { roomID: 'room7', dataUsers } as unknown as CurrentLive;
    dispatch({ type: 'SET_CURRENT_LIVE_DATA', value });
    for (const away of all) {
      for (const seconds of [8, 20]) {
        const phones = new Map<string, Phone>();
        const here = new Set<string>(all);
        const sendBy = (from: string) => (event: string, data: object) => {
          const isOn = here.has(from);
          setTimeout(() => {
            for (const id of isOn ? here : [])
              phones.get(id)?.hear(event, structuredClone(data) as Told);
          }, 50);
        };
        for (const id of all) {
          const open = earlier.includes(id) ? earlierPhone : thisPhone;
          phones.set(id, open(id, '1', game, isLive, sendBy(id)));
          pass(1);
        }
        const phone = phones.get(away)!;
        phone.front(false);
        here.delete(away);
        pass(seconds);
        here.add(away);
        phone.front(true);
        pass(6);
        phones.get('1')!.launch();
        pass(3);
        const why = `${game}${isLive ? ' in a live' : ''}, earlier ${earlier}: ${away} away for ${seconds} s`;
        for (const [id, phone] of phones) assert.deepEqual(phone.plays(), all, `${why}, ${id}`);
        phones.forEach(({ end }) => end());
      }
    }
  }
});

function pass(seconds: number) {
  for (let part = 0; part < seconds * 10; part += 1) mock.timers.tick(100);
}
