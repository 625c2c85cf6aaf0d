import assert from 'node:assert/strict';
import { test } from 'node:test';
import { record, text } from '../../shared/net/shapes';
import { noChat } from '../frame/chat';
import type { Room, RoomEvent, RoomGame } from './game';
import { roomEvents } from './game';
import { noParty } from './meet';
import { roomStep } from './step';

interface Table {
  card: string;
}

/** A game of which only the card on the table is known. */
const game = {
  key: 'uno',
  prefix: 'UNO',
  opening: 4000,
  hasSpectators: true,
  grace: 10_000,
  givesUp: true,
  table: record({ card: text }),
  told: ({ table }) => table,
  deal: () => ({ card: '7B' }),
  step: (room) => [room],
} as Partial<RoomGame<Table>> as RoomGame<Table>;

const hears = roomEvents(game.table);
const cards = ['1', '2', '3'].map((idUser) => ({ idUser, pseudo: `p${idUser}`, profileImg: '' }));

/** A phone without a screen: what it sends goes to the others, its timers run out when told. */
class Phone {
  room: Room<Table>;
  readonly timers = new Map<string, { tell: RoomEvent<Table>; at: number }>();
  private now = 0;
  readonly acts: string[] = [];
  readonly sent: [event: string, data: object][] = [];

  constructor(
    readonly id: string,
    readonly line: Phone[],
    opened: Partial<Room<Table>> = {},
  ) {
    const me = { ...cards[Number(id) - 1]!, nom: '' };
    const common = { hasPenality: false, launchInstantly: false, friends: null, partyType: 1 };
    const nothing = { currentParties: [], chat: noChat, table: { card: '' } };
    this.room = { ...noParty, ...common, ...nothing, stage: 'home', me, ...opened };
    line.push(this);
  }

  tell(event: RoomEvent<Table>): void {
    const [room, ...effects] = roomStep(game, this.room, event);
    this.room = room;
    for (const effect of effects) {
      if ('after' in effect) {
        this.timers.set(effect.as, { tell: effect.tell, at: this.now + effect.after });
      } else if ('do' in effect) this.acts.push('action' in effect ? effect.action : effect.do);
      else if ('send' in effect && 'data' in effect) this.pass(effect.send, effect.data);
      else if ('stop' in effect) {
        if (effect.stop === 'all') this.timers.clear();
        else this.timers.delete(effect.stop);
      }
    }
  }

  /** The line was gone for a moment. */
  miss(): void {
    this.timers.clear();
    this.room = { ...this.room, isSure: false };
    this.tell({ type: 'missed' });
  }

  /** Lets a timer run out, if it is still there. */
  ring(name: string): void {
    const timer = this.timers.get(name);
    this.timers.delete(name);
    if (timer) this.tell(timer.tell);
  }

  /** Time passes, in milliseconds. */
  wait(time: number): void {
    this.now += time;
    for (const [name, { at }] of this.timers) if (at <= this.now) this.ring(name);
  }

  private pass(event: string, data: object): void {
    this.sent.push([event, data]);
    const type = event.replace('UNO_', '') as keyof typeof hears;
    const players = (data as { playersSort?: string[] }).playersSort;
    const told = type === 'start_party' ? { data, playersConcerned: players } : data;
    const read = hears[type]?.(told);
    if (read) for (const phone of this.line) phone.tell({ type, ...read } as RoomEvent<Table>);
  }
}

/** Strangers whom the service has gathered. */
function playing(): [Phone, Phone, Phone] {
  const line: Phone[] = [];
  const phones = cards.map(({ idUser }) => new Phone(idUser, line)) as [Phone, Phone, Phone];
  for (const phone of phones) phone.tell({ type: 'find' });
  for (const phone of phones) phone.tell({ type: 'SET_NEW_PLAYER_LOBBY', dataUsers: cards });
  for (const phone of phones) phone.tell({ type: 'SERVER_ASK_TO_LAUNCH_PARTY', idUser: '2' });
  phones[1].tell({ type: 'opened', partyID: '9' });
  for (const phone of phones) phone.ring('opening');
  return phones;
}

test('one launches the party that the service has gathered, and all begin with the same cards', () => {
  const phones = playing();
  assert.deepEqual(
    phones.map(({ acts }) => acts.includes('open')),
    [false, true, false],
  );
  for (const { room } of phones) {
    const { stage, partyID, players, table } = room;
    assert.deepEqual([stage, partyID, table.card], ['playing', '9', '7B']);
    assert.deepEqual(players, ['1', '2', '3']);
  }
});

test('each who is gone has time of their own to come back', () => {
  const [first, second, third] = playing();
  first.tell({ type: 'DELETE_PLAYER', idUser: '2' });
  first.tell({ type: 'DELETE_PLAYER', idUser: '3' });
  third.room = { ...third.room, table: { card: 'old' } };
  third.miss();
  third.tell({ type: 'catchUp' });
  third.tell({ type: 'catchUp' });
  assert.equal(third.room.table.card, '7B');
  first.ring('gone 2');
  first.ring('gone 3');
  assert.deepEqual(first.room.players, ['1', '3']);
  // All were away: it goes on as the first one knows it.
  first.miss();
  third.miss();
  for (const phone of [first, third, third]) phone.tell({ type: 'catchUp' });
  assert.deepEqual([first.room.isSure, third.room.isSure], [true, true]);
  // The others have gone on without the second.
  second.miss();
  second.tell({ type: 'catchUp' });
  assert.deepEqual([second.room.stage, second.room.isUserLeave], ['end', true]);
  assert.ok(!second.acts.includes('setGiveUp'));
});

test('of two who were away, the one who is back first has all their time to find the other', () => {
  const [first, second, third] = playing();
  for (const phone of [first, second, third]) phone.tell({ type: 'gone', idUser: '3' });
  first.tell({ type: 'DELETE_PLAYER', idUser: '2' });
  first.miss();
  first.wait(11_000);
  assert.deepEqual(first.room.players, ['1', '2']);
  second.miss();
  first.tell({ type: 'catchUp' });
  first.wait(9000);
  assert.deepEqual(first.room.players, ['1', '2']);
  // Whoever answers is there.
  second.room = { ...second.room, isSure: true };
  first.tell({ type: 'catchUp' });
  first.wait(11_000);
  assert.deepEqual([first.room.players, first.room.absent], [['1', '2'], []]);
});

test('where the service leads, who was away goes on at once, and everybody is asked whether they know more', () => {
  const [first] = playing();
  first.miss();
  const led = { ...game, grace: undefined } as unknown as typeof game;
  const [room, ...effects] = roomStep(led, first.room, { type: 'catchUp' });
  const asked = effects.map((effect) => 'data' in effect && effect.data);
  const ask = (idElseUser: string) => ({ idUser: '1', idElseUser, newVersion: 2 });
  assert.deepEqual([room.isSure, asked], [true, [ask('2'), ask('3')]]);
});

test('who was away for too long tells the others once, and names the party', () => {
  const [first, second] = playing();
  second.miss();
  second.tell({ type: 'over', why: 'away' });
  assert.deepEqual(first.room.absent, ['2']);
  assert.deepEqual(second.sent.at(-1), ['UNO_DELETE_PLAYER', { idUser: '2', partyID: '9' }]);
  const before = second.sent.length;
  second.tell({ type: 'connected' });
  second.tell({ type: 'closed' });
  const later = second.sent.slice(before).map(([event]) => event);
  assert.ok(!later.includes('UNO_DELETE_PLAYER'));
});

test('a service that falls silent costs nobody a pause; who is out of reach for all has left', () => {
  for (const isAnswered of [true, false]) {
    const [, second] = playing();
    second.miss();
    const { line } = second;
    if (!isAnswered) line.length = 0;
    for (let asked = 0; asked < 4; asked += 1) {
      second.tell({ type: 'catchUp' });
      // Only the service's own steps would tell that it goes on.
      second.room = { ...second.room, isSure: false };
    }
    second.tell({ type: 'over', why: 'unanswered' });
    const { stage, isUserLeave } = second.room;
    assert.deepEqual([stage, isUserLeave], ['end', !isAnswered]);
    assert.equal(second.acts.includes('setGiveUp'), !isAnswered);
  }
});

test('whoever goes home tells those who would play on with them, and names the party', () => {
  const [{ room }] = playing();
  const [home, ...effects] = roomStep({ ...game, playsOn: true }, room, { type: 'home' });
  assert.equal(home.stage, 'home');
  const data = { idUser: '1', partyID: '9' };
  assert.deepEqual(effects.at(-1), { send: 'UNO_DELETE_PLAYER', data });
});

test('the service ends a party that goes on, not one that somebody has won', () => {
  const [first, second] = playing();
  Object.assign(second.room, { winners: ['2'] });
  const stages = [first, second].map((phone) => {
    phone.tell({ type: 'stopped', partyID: '9', game: 'UNO' });
    return phone.room.stage;
  });
  assert.deepEqual(stages, ['end', 'playing']);
});

test('who was away as it ended learns who has won, and a winner reports it then', () => {
  for (const [winner, reports] of [
    ['1', false],
    ['3', true],
  ] as const) {
    const [first, second, third] = playing();
    third.miss();
    for (const { room } of [first, second]) Object.assign(room, { winners: [winner] });
    first.room = { ...first.room, stage: 'end' };
    third.tell({ type: 'catchUp' });
    assert.deepEqual([third.room.winners, third.room.isUserLeave], [[winner], false]);
    assert.equal(third.acts.includes('setPartyWinner'), reports);
  }
});

test('a friend whose phone was slow is told how the party stands', () => {
  const line: Phone[] = [];
  const friends = { players: ['1', '2'], playersInfos: [], partyType: 1, launchWith: '1' };
  const together = cards.slice(0, 2);
  const opened = (hostParty: boolean) => ({
    friends: { ...friends, playersInfos: together as never[], hostParty },
  });
  const host = new Phone('1', line, opened(true));
  host.tell({ type: 'find' });
  host.ring('launch');
  host.tell({ type: 'opened', partyID: '9' });
  host.ring('opening');
  // Who is still in the lobby hears of the launch.
  const launches = (from: string) => {
    const before = host.sent.length;
    host.tell({ type: 'lobbyAsked', from, to: '1' });
    return host.sent.slice(before).map(([event]) => event);
  };
  assert.deepEqual([launches('3'), launches('2')], [[], ['tovregame_party_launch']]);
  const guest = new Phone('2', line, opened(false));
  guest.tell({ type: 'find' });
  guest.ring('late');
  assert.deepEqual([guest.room.stage, guest.room.table.card], ['playing', '7B']);

  // Called in as their time is nearly over, a friend can still open the game; later they are sent away.
  host.tell({ type: 'DELETE_PLAYER', idUser: '2' });
  host.wait(9000);
  assert.deepEqual(launches('2'), ['tovregame_party_launch']);
  host.wait(9000);
  assert.deepEqual(host.room.players, ['1', '2']);
  host.wait(1000);
  assert.deepEqual(launches('2'), ['tovregame_user_invit']);
  const late = new Phone('2', line, opened(false));
  late.tell({ type: 'find' });
  late.ring('late');
  assert.deepEqual([late.room.stage, late.acts], ['home', ['say']]);
  // From the page of its end the host may have opened another lobby, where they are welcome.
  host.room = { ...host.room, stage: 'end' };
  assert.deepEqual(launches('2'), []);
});

test('who watches sees the table and counts for every player; a party that is over is not found', () => {
  const [first, second] = playing();
  const line = [first, second];
  const watcher = new Phone('3', line);
  first.line.push(watcher);
  watcher.tell({ type: 'connected' });
  assert.deepEqual(
    watcher.room.currentParties.map(({ partyID }) => partyID),
    ['9'],
  );
  watcher.tell({ type: 'watch', partyID: '9' });
  assert.deepEqual([watcher.room.stage, watcher.room.isSpectator], ['playing', true]);
  assert.deepEqual([first.room.spectators, second.room.spectators], [['3'], ['3']]);
  watcher.tell({ type: 'home' });
  watcher.tell({ type: 'watch', partyID: '8' });
  watcher.ring('watch');
  assert.deepEqual([watcher.room.stage, watcher.room.askSpectator], ['home', null]);
});
