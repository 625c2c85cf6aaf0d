/*
 * Checks the night room's state machine by feeding events to `step` and comparing the resulting
 * state and effects, without a network or real timers. `after` chains events from a starting room,
 * and `acts` reduces the effects of the last one to short names: what is to be done, or the id of
 * what is sent to the others. The last test leaves `step` aside and checks how `Line` and `Song`
 * read raw values from the service.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { session } from '../../shared/net/session';
import { fromService } from '../../shared/state/mergeMessages';
import { Line, Song } from './records';
import type { Room, RoomEvent } from './room';
import { empty, step, waits } from './room';

const side = (id_user: string) => ({ id_user, pseudo: id_user, profileImg: '', anonymous: false });
/**
 * The message defaults to the id. For a `launchJustPrice` the message is the party's id, so
 * `line('20', 'me', 'launchJustPrice')` opens party '20'.
 */
const line = (id: string, by: string, type: string, message = id): Line => ({
  ...side(by),
  ...fromService,
  id,
  type,
  message,
  date: '1s',
  seen: false,
  result: null,
});
const result = (id: string, winner: string, loser: string, idDuel: string): Line => ({
  ...line(id, winner, 'finishDuel'),
  result: {
    id_user_launch: loser,
    idUserWinner: winner,
    gigs: 50,
    idDuel,
    userWinInfos: side(winner),
    userLoseInfos: side(loser),
  },
});

/** What the service tells of a room in which nothing has happened since line 12. */
const noNews = {
  dataMessages: [],
  dataUsers: [],
  statusPage: true,
  lastContentID: 12,
  userGigs: null,
};

const me = { id: 'me', pseudo: 'Hibou 12', isHidden: true };
const room: Room = { ...empty, me, isInside: true, isSure: true, counted: [10] };
/**
 * Only the room is carried from one event to the next. Effects of earlier events are dropped, so
 * what a test sees comes from the last event alone.
 */
const after = (start: Room, ...events: Parameters<typeof step>[1][]) =>
  events.reduce<ReturnType<typeof step>>(([now], event) => step(now, event), [start]);
const told = (idUser: Line): RoomEvent => ({ type: 'line', idUser });
/** Timers aside. */
const acts = ([, ...effects]: ReturnType<typeof step>) =>
  effects.flatMap((effect) =>
    'do' in effect ? effect.do : 'bare' in effect ? (effect.bare as { id: string }).id : [],
  );

test('a result counts once, ends its duel, and has the balance asked for by who was in it', () => {
  const open = after(
    room,
    told(line('11', 'awa', 'launchDuel')),
    told(line('12', 'tom', 'launchDuel')),
  );
  // The result names duel '11' by the line id of its challenge, so that one goes and '12' stays.
  // 'me' is one of the two sides, hence the `load` for the balance.
  const first = after(open[0], told(result('13', 'me', 'awa', '11')));
  assert.deepEqual(acts(first), ['show', 'load']);
  assert.deepEqual(
    first[0].challenges.map(({ id }) => id),
    ['12'],
  );
  const again = after(first[0], told(result('13', 'me', 'awa', '11')));
  assert.deepEqual(acts(again), ['show']);
  // 'me' has no part in this one, so no `load` follows. 'awa' has now lost 50 twice, which gives
  // the -100 below.
  const others = after(again[0], told(result('14', 'tom', 'awa', '12')));
  assert.deepEqual(acts(others), ['show']);
  assert.deepEqual(
    others[0].ranks.map(({ id_user, gigs_won }) => [id_user, gigs_won]),
    [
      ['me', 50],
      ['awa', -100],
      ['tom', 50],
    ],
  );
  // The ranking that has been loaded has it already.
  assert.deepEqual(after(room, told(result('9', 'tom', 'awa', '5')))[0].ranks, []);
});

test('an older answer brings back no challenge that is over, and no ranking without a result', () => {
  const open = line('11', 'awa', 'launchDuel');
  const [now] = after(room, told(open), told(result('13', 'tom', 'awa', '11')));
  const page = { ...noNews, dataMessages: [open] };
  const late = after({ ...now, isSure: false }, { type: 'loaded', me, page });
  assert.deepEqual(late[0].challenges, []);
  assert.deepEqual(acts(late), ['show', 'load']);
  assert.deepEqual([late[0].isSure, late[0].isBack], [true, true]);
});

test('a challenge that was the last and has ended unheard leaves, one that came meanwhile stays', () => {
  const [gone, meanwhile] = [line('20', 'awa', 'launchDuel'), line('21', 'tom', 'launchDuel')];
  const shown = after(room, told(gone), { type: 'missed' }, told(meanwhile));
  // The page's newest line is 12, but `known` raises the limit to 20. Challenge 20 is not above it
  // and isn't listed, so it goes; 21 is above it and stays. With 12 as the limit, both would stay.
  const [now] = after(shown[0], { type: 'loaded', me, page: noNews, known: 20 });
  assert.deepEqual(now.challenges, [meanwhile]);
});

test('what is written while the room opens is asked for, unless the page has it already', () => {
  for (const [lastContentID, expected] of [
    [12, ['show', 'load']],
    [13, ['show']],
  ] as const) {
    const page = { ...noNews, lastContentID };
    const opened = after(empty, told(line('13', 'awa', 'text')), { type: 'loaded', me, page });
    assert.deepEqual(acts(opened), expected);
    // What the team deletes later, nobody tells.
    const again = opened.find((effect) => 'after' in effect && 'tell' in effect);
    assert.deepEqual(acts(after(opened[0], again!.tell)), ['load']);
  }
});

test('who comes in is announced as soon as there is a line, also when loading has failed first', () => {
  const page = { ...noNews, lastContentID: 0 };
  const connected = { type: 'connected' } as const;
  const loaded = { type: 'loaded', me, page } as const;
  const atDoor = { ...loaded, page: { ...page, statusPage: false } };
  const outside = { ...atDoor, me: { ...me, id: 'guest' } };
  const unloaded = { type: 'unloaded', failure: { code: 0, error: '' } } as const;
  // Each order of events must end in an announcement. If the line comes first, `isSure` remembers
  // it until the page is loaded; if the page comes first, `connected` announces at once. In the
  // last case the id changes from 'guest' to 'me', which calls for another announcement.
  for (const events of [
    [connected, loaded],
    [loaded, connected],
    [connected, unloaded, { type: 'open' } as const, loaded],
    // At the door they had another id, and the answer that let them in was lost with the line.
    [connected, outside, connected, loaded],
  ]) {
    const names = events.map(({ type }) => type).join();
    assert.ok(acts(after(empty, ...events)).includes('zuzozodov_connect'), names);
  }
  // A failure with code 0 means that there was no answer, so a new line is the occasion to load
  // again. There is no `me` to announce yet.
  assert.deepEqual(acts(after(empty, connected, unloaded, connected)), ['load']);
  // The service may count them once more each time.
  assert.deepEqual(acts(after(empty, connected, atDoor, { type: 'entered', me })), []);
});

test('a song that plays while somebody stands at the door doesn’t begin when they come in', () => {
  // `step` keeps what is left of the event without its type. That is an empty object here, which
  // is still truthy, so `assert.ok` can tell it from null.
  const song = { type: 'song' } as RoomEvent;
  assert.ok(after(room, song)[0].song);
  const atDoor = { ...room, isInside: false };
  assert.equal(after(atDoor, song, { type: 'entered', me })[0].song, null);
});

test('an own just price holds the member until it is taken, withdrawn or cut off', () => {
  const launched = after(room, { type: 'launched', line: line('20', 'me', 'launchJustPrice') });
  assert.deepEqual(acts(launched), ['zuzozodov_messageReceived', 'zuzozodov_launchjustprice']);
  assert.equal(waits(launched[0]), true);
  const ends: Parameters<typeof step>[1][] = [
    { type: 'missed' },
    { type: 'withdrawn', idUser: 'me', partyID: '20' },
  ];
  // Being cut off drops the member's own just prices, and a withdrawal drops those of the member
  // it names. Either way `waits` finds none left.
  for (const end of ends) assert.equal(waits(after(launched[0], end)[0]), false, end.type);
});

test('a just price that is being played holds nobody, though the service still lists it', () => {
  // Both challenges bear the message '7'. The party must remove the just price alone, as duels are
  // numbered apart.
  const price = line('20', 'me', 'launchJustPrice', '7');
  const duel = line('21', 'awa', 'launchDuel', '7');
  const player = (idUser: string) => ({ idUser, pseudo: '', profileImg: '', isAnonymous: false });
  const [idUser1, idUser2] = ['me', 'awa'];
  const infos = { infosUser1: player(idUser1), infosUser2: player(idUser2) };
  const infosParty = { idJustPrice: '7', idUser1, idUser2, ...infos, gigs: 50, number: 512 };
  const page = {
    dataMessages: [duel, { ...price, isPlayed: true }],
    dataUsers: [],
    statusPage: true,
    // A challenge may have come while the answer was made: it stands there once.
    lastContentID: 20,
    userGigs: null,
  };
  const [now] = after(
    room,
    told(duel),
    { type: 'launched', line: price },
    { type: 'party', infosParty },
    { type: 'loaded', me, page },
  );
  assert.deepEqual([waits(now), now.challenges], [false, [duel]]);
});

test('earlier versions hear who hides by a 1, as from the service', () => {
  const hidden = { ...line('20', 'me', 'launchDuel'), anonymous: true };
  const [, told] = after(room, { type: 'launched', line: hidden });
  const { idUser } = (told as { bare: { data: { idUser: { id: unknown; anonymous: unknown } } } })
    .bare.data;
  assert.deepEqual([idUser.id, idUser.anonymous], [20, 1]);
});

test('an own just price begins though it is over for all others, and nobody else’s does', () => {
  const [opened] = after(room, { type: 'launched', line: line('20', 'me', 'launchJustPrice') });
  // The withdrawal empties the list of challenges but leaves `opened` at '20'. An opponent for
  // '20' can thus still begin the party, while '21' doesn't match.
  const withdrawn = { type: 'withdrawn', idUser: 'me', partyID: '20' } as const;
  const begins = (partyID: string) =>
    acts(after(opened, withdrawn, { type: 'opponent', idUser: 'me', idElseUser: 'awa', partyID }));
  assert.deepEqual(begins('20'), ['begin']);
  assert.deepEqual(begins('21'), []);
});

test('a just price that was accepted begins, or is given up', () => {
  const open = after(room, told(line('30', 'awa', 'launchJustPrice')));
  const accepted = after(open[0], { type: 'accepts', partyID: '30' });
  assert.deepEqual(acts(accepted), ['zuzozodov_acceptjustprice']);
  // One just price at a time: while '30' is accepted, accepting '31' changes nothing and sends
  // nothing.
  assert.deepEqual(acts(after(accepted[0], { type: 'accepts', partyID: '31' })), []);
  const late = after(accepted[0], { type: 'late' });
  assert.deepEqual([late[0].accepted, late[0].challenges], [null, []]);
  assert.deepEqual(acts(late), ['say']);
  // A refusal counts only if both the member and the party fit. One for 'me' about '99', or for
  // 'tom' about '30', leaves the acceptance standing.
  const refused = (idUser: string, partyID: string) =>
    after(accepted[0], { type: 'unavailable', idUser, partyID })[0].accepted;
  assert.deepEqual([refused('me', '99'), refused('tom', '30')], ['30', '30']);
  assert.equal(refused('me', '30'), null);
});

test('a result moves what its figures say, if they can be true; a song from elsewhere isn’t heard', () => {
  // The figures are laid flat beside the line's own fields, as `Line` reads both from the same
  // object.
  const { result: figures, ...finished } = result('40', 'awa', 'tom', '11');
  // A stake that isn't a whole number above 0 makes the result unreadable, but not the line: its
  // message '40' is still there, with `result` null. The text '50' is read as the number 50.
  for (const gigs of [undefined, '', 0, -20, 1.5, 'abc']) {
    const line = Line({ ...finished, ...figures, gigs });
    assert.deepEqual([line?.message, line?.result], ['40', null], String(gigs));
  }
  assert.equal(Line({ ...finished, ...figures, gigs: '50' })?.result?.gigs, 50);

  const own = `${session.serverURL}/app/medias/`;
  const song = (preview_url: string) =>
    Song({ idUser: 1, song: { id: 1, album: `${own}a.svg`, preview_url } });
  assert.ok(song(`${own}users/songs/a.wav`));
  assert.equal(song('https://example.com/a.wav'), undefined);
  // This address begins with the server's URL but goes on to another host, so comparing the
  // beginning without the slash after it would let it through.
  assert.equal(song(`${session.serverURL}.example.com/app/medias/a.wav`), undefined);
});
