import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Sent } from '../../shared/ask/useParty';
import type { CurrentLive } from '../../shared/state/live';
import { dispatch } from '../../shared/state/store';
import type { GameKey } from '../../shared/ui/games';
import { lobbyHears } from './heard';
import type { Lobby, LobbyAct, LobbyEvent } from './lobby';
import { paired } from './lobby';
import { goesOn, lobbyStep } from './step';

const person = (pseudo: string) => ({
  id: `id of ${pseudo}`,
  pseudo,
  profile_img: `${pseudo}.svg`,
});

/** The phones of some friends on one line, on which everybody hears everything. */
class Phones {
  readonly lobbies: Record<string, Lobby> = {};
  readonly acts: Record<string, LobbyAct[]> = {};
  readonly #later = new Map<string, { name: string; tell: LobbyEvent; at: number }>();
  #now = 0;

  constructor(
    readonly game: GameKey,
    readonly partyType = 1,
  ) {
    this.open('host');
  }

  open(name: string) {
    const { id: idUser, pseudo, profile_img: profileImg } = person(name);
    const me = { idUser, pseudo, profileImg, isPresent: true, team: '' };
    this.acts[name] = [];
    this.lobbies[name] = {
      game: this.game,
      partyType: this.partyType,
      me,
      isHost: name === 'host',
      host: name === 'host' ? person(name) : { id: person('host').id, pseudo: '', profile_img: '' },
      players: [me],
      stage: 'open',
      confirmed: [],
      announced: [],
      withdrawn: [],
      isSure: name === 'host',
      isReconnecting: false,
      liveRoom: null,
      dataQuizz: null,
      partySettings: null,
    };
  }

  tell(name: string, event: Parameters<typeof lobbyStep>[1]) {
    const [next, ...effects] = lobbyStep(this.lobbies[name]!, event);
    this.lobbies[name] = next;
    for (const effect of effects) {
      if ('do' in effect) this.acts[name]!.push(effect);
      else if ('after' in effect) {
        const { after, tell, as } = effect;
        this.#later.set(`${as} of ${name}`, { name, tell, at: this.#now + after });
      } else if ('send' in effect) this.send(effect);
    }
  }

  private send(sent: Sent) {
    const heard = lobbyHears[sent.send]?.('data' in sent && sent.data);
    if (heard) for (const other of Object.keys(this.lobbies)) this.tell(other, heard);
  }

  /** As long as a phone isn't sure, it asks. */
  ask(name: string) {
    const lobby = this.lobbies[name]!;
    const stands = lobby.isSure ? null : goesOn(lobby);
    if (stands) this.send(stands.ask);
  }

  /** Its line was gone, and is there again. */
  comeBack(name: string) {
    this.tell(name, { type: 'back', at: 0 });
    this.lobbies[name] = { ...this.lobbies[name]!, isSure: false };
    this.tell(name, { type: 'connected' });
    this.ask(name);
  }

  /** Time passes: that of a round, unless told otherwise. */
  wait(milliseconds = 1500) {
    const end = this.#now + milliseconds;
    for (;;) {
      const [next] = [...this.#later].sort(([, a], [, b]) => a.at - b.at);
      if (!next || next[1].at > end) break;
      const [as, { name, tell, at }] = next;
      this.#later.delete(as);
      this.#now = at;
      this.tell(name, tell);
    }
    this.#now = end;
  }

  invite(...names: string[]) {
    for (const name of names) this.tell('host', { type: 'invite', person: person(name) });
  }

  join(...names: string[]) {
    for (const name of names) {
      this.open(name);
      this.tell(name, { type: 'accepted', host: person('host') });
      this.ask(name);
    }
  }

  /** What a phone has said last, or opened. */
  last = (name: string) => this.acts[name]!.at(-1)!;
  said = (name: string) => this.acts[name]!.flatMap((act) => (act.do === 'say' ? act.words : []));
  seats = (name: string) =>
    this.lobbies[name]!.players.map(({ pseudo, isPresent }) => pseudo + (isPresent ? '' : '?'));
}

test('friends gather, and all who are there begin together', () => {
  const phones = new Phones('president');
  phones.invite('lea', 'hugo', 'tom', 'lea');
  assert.deepEqual(phones.said('host'), ['alreadyInvit']);
  phones.join('hugo', 'lea', 'stranger');
  const seats = ['host', 'lea', 'hugo', 'tom?'];
  for (const name of ['host', 'hugo', 'lea']) assert.deepEqual(phones.seats(name), seats);
  assert.deepEqual(phones.seats('stranger'), ['host', 'stranger']);

  phones.tell('host', { type: 'launch' });
  phones.wait();
  const players = ['host', 'lea', 'hugo'].map((name) => person(name).id);
  for (const name of ['host', 'hugo', 'lea']) {
    const act = phones.last(name);
    assert(act.do === 'open' && 'players' in act.handOver);
    assert.deepEqual(act.handOver.players, players);
    assert.equal(act.handOver.hostParty, name === 'host');
  }
  assert.deepEqual(phones.acts.stranger, []);
  // Whoever hasn't come is no longer invited.
  assert(phones.acts.host!.some((act) => act.do === 'withdraw' && act.id === person('tom').id));
});

test('who is gone holds nobody up, and is there again once they say so', () => {
  const phones = new Phones('uno');
  phones.invite('lea', 'hugo');
  phones.join('lea', 'hugo');
  const { hugo } = phones.lobbies;
  delete phones.lobbies.hugo;
  phones.tell('host', { type: 'launch' });
  phones.wait();
  assert.deepEqual(phones.last('host'), { do: 'say', words: 'missing', names: ['hugo'] });
  assert.deepEqual(phones.seats('host'), ['host', 'lea', 'hugo?']);

  phones.lobbies.hugo = hugo!;
  phones.comeBack('hugo');
  assert.deepEqual(phones.seats('host'), ['host', 'lea', 'hugo']);
  assert.equal(phones.lobbies.hugo!.isReconnecting, false);

  phones.tell('lea', { type: 'closed' });
  assert.equal(phones.said('host').at(-1), 'leave');
  phones.tell('host', { type: 'closed' });
  assert.deepEqual(phones.said('hugo'), ['leave', 'cancelInvit']);
  assert.deepEqual(phones.last('hugo'), { do: 'leave' });
});

test('a host who was away learns who has come meanwhile, and who has left', () => {
  const phones = new Phones('uno');
  phones.invite('lea', 'hugo', 'tom');
  phones.join('lea');
  const { host } = phones.lobbies;
  delete phones.lobbies.host;
  phones.join('hugo');
  delete phones.lobbies.lea;
  phones.lobbies.host = host!;
  phones.comeBack('host');
  // While they are asked, another one comes.
  phones.join('tom');
  phones.wait();
  assert.deepEqual(phones.seats('host'), ['host', 'lea?', 'hugo', 'tom']);
  assert.deepEqual(phones.seats('hugo'), ['host', 'lea', 'hugo', 'tom']);
  assert.deepEqual(phones.said('host'), []);
});

test('a guest who has asked in vain learns how it stands as soon as their host is back', () => {
  const phones = new Phones('uno');
  phones.invite('lea', 'hugo');
  phones.join('lea');
  const { host } = phones.lobbies;
  delete phones.lobbies.host;
  phones.join('hugo');
  assert.equal(phones.lobbies.hugo!.isSure, false);
  phones.lobbies.host = host!;
  phones.comeBack('host');
  assert.equal(phones.lobbies.hugo!.isSure, true);
  assert.deepEqual(phones.seats('hugo'), ['host', 'lea', 'hugo']);
});

test('without a line a host finds nobody missing, and launches once it is back', () => {
  const phones = new Phones('uno');
  phones.invite('lea');
  phones.join('lea');
  phones.lobbies.host = { ...phones.lobbies.host!, isSure: false };
  phones.tell('host', { type: 'launch' });
  phones.wait();
  assert.deepEqual([phones.said('host'), phones.seats('host')], [[], ['host', 'lea']]);
  phones.comeBack('host');
  phones.wait();
  for (const name of ['host', 'lea']) assert.equal(phones.last(name).do, 'open');
});

test('a refusal concerns the host whom it names, and who is never answered leaves', () => {
  const phones = new Phones('uno');
  phones.invite('lea', 'hugo');
  phones.join('lea');
  const refuse = (idElseUser: string) =>
    lobbyHears.tovregame_user_invit!({ answer: 0, idUserSession: person('hugo').id, idElseUser })!;
  for (const name of ['host', 'lea']) phones.tell(name, refuse(person('another host').id));
  assert.deepEqual(phones.seats('host'), ['host', 'lea', 'hugo?']);
  for (const name of ['host', 'lea']) phones.tell(name, refuse(person('host').id));
  for (const name of ['host', 'lea']) assert.deepEqual(phones.seats(name), ['host', 'lea']);

  phones.tell('lea', { type: 'over', why: 'unanswered' });
  assert.deepEqual([phones.said('lea').at(-1), phones.last('lea')], ['lost', { do: 'leave' }]);
});

test('a host with an earlier version hears how the lobby stands, and launches in fewer words', () => {
  const [host, lea] = ['host', 'lea'].map((name) => person(name).id);
  const pair = { idUserSession: host, idElseUser: lea };
  for (const game of ['uno', 'connectfour'] as const) {
    const phones = new Phones(game);
    phones.join('lea');
    const hear = (event: string, data: object) => {
      const heard = lobbyHears[`tovregame_${event}`]!(data);
      return heard ? lobbyStep(phones.lobbies.lea!, heard)[1] : undefined;
    };
    const answer = hear('user_ask_lobby_infos', pair);
    assert(answer && 'data' in answer);
    const { idElseUser, infosLobby } = answer.data as Record<string, unknown>;
    assert.equal(idElseUser, host);
    assert.deepEqual((infosLobby as { players: string[] }).players, [host, lea]);
    assert.equal(hear('user_ask_lobby_infos', { idUserSession: 'x', idElseUser: lea }), undefined);
    // That invitations end is no word to those who have come.
    assert.equal(
      hear('user_invit', { answer: -2, idUserSession: host, concernedUsers: [lea] }),
      undefined,
    );

    const players = ['host', 'lea'].map((name) => ({ idUser: person(name).id, pseudo: name }));
    const concerned = game === 'uno' ? { usersConcerned: players } : { idElseUser: lea };
    const launched = lobbyHears.tovregame_party_launch!({
      idUserSession: host,
      game,
      ...concerned,
    })!;
    phones.tell('lea', launched);
    const [withdrawn, open] = phones.acts.lea!;
    assert(open?.do === 'open' && open.handOver.launchWith === host);
    // Else the service would offer it again.
    assert.deepEqual(withdrawn, { do: 'withdraw', id: host });
  }
});

test('of two who invite each other one goes to the other, though their version be an earlier one', () => {
  for (const [id, seconds] of [
    ['1', 5],
    ['3', 0],
  ] as const) {
    const phones = new Phones('uno');
    const me = { ...phones.lobbies.host!.me, idUser: '2' };
    phones.lobbies.host = { ...phones.lobbies.host!, me, players: [me] };
    const other = { ...person('lea'), id };
    phones.tell('host', { type: 'invite', person: other });
    phones.tell('host', { type: 'invitedBy', person: other, to: '2', game: 'memo' });
    phones.wait(9000);
    phones.tell('host', { type: 'invitedBy', person: other, to: '2', game: 'uno' });
    phones.wait(seconds * 1000 - 1);
    assert.notEqual(phones.last('host').do, 'join');
    phones.wait(1);
    assert.deepEqual(phones.last('host'), { do: 'join', host: other });
  }
});

test('who was sent out is there again once they have accepted again, and a friend they were about to join waits', () => {
  const phones = new Phones('uno');
  const [host, lea] = [person('host'), person('lea')];
  phones.invite('lea');
  phones.join('lea');
  const { lea: before } = phones.lobbies;
  phones.tell('host', { type: 'cancel', id: lea.id });
  assert(phones.acts.lea!.some((act) => act.do === 'withdraw' && act.id === host.id));
  // She had accepted just before.
  phones.join('lea');
  assert.deepEqual(phones.said('lea'), ['cancelInvit']);
  // Or her line was gone just then.
  phones.lobbies.lea = before!;
  phones.comeBack('lea');
  assert.deepEqual(phones.said('lea'), ['cancelInvit', 'cancelInvit']);
  phones.invite('lea');
  // Any lobby answers.
  phones.tell('host', { type: 'confirmed', from: lea.id, to: host.id });
  assert.deepEqual(phones.seats('host'), ['host', 'lea?']);

  phones.tell('host', { type: 'invitedBy', person: lea, to: host.id, game: 'uno' });
  phones.tell('host', { type: 'cancel', id: lea.id });
  phones.wait(9000);
  assert.notEqual(phones.last('host').do, 'join');
});

test('an invitation that was accepted on two phones brings its member in on one of them', () => {
  const phones = new Phones('uno');
  phones.invite('lea');
  phones.join('lea');
  phones.open('lea');
  phones.tell('lea', { type: 'refused' });
  phones.tell('lea', { type: 'closed' });
  assert.deepEqual(phones.last('lea'), { do: 'leave' });
  assert.deepEqual(phones.seats('host'), ['host', 'lea']);
});

test('a guest with an earlier version, back after a while, is there again as soon as they ask', () => {
  const phones = new Phones('uno');
  const [from, to] = [person('lea').id, person('host').id];
  phones.invite('lea');
  phones.tell('host', { type: 'online', from: person('lea'), to, isInLive: false, told: null });
  phones.wait(26_000);
  assert.deepEqual(phones.seats('host'), ['host', 'lea?']);
  phones.tell('host', { type: 'stateAsked', from, to });
  assert.deepEqual(phones.seats('host'), ['host', 'lea']);
});

test('a guest with an earlier version is in, though they came while their host was away', () => {
  const phones = new Phones('uno');
  phones.invite('lea');
  const [from, to] = [person('lea').id, person('host').id];
  const seat = (name: string) => ({ ...phones.lobbies.host!.me, idUser: person(name).id });
  phones.lobbies.host = { ...phones.lobbies.host!, isSure: false };
  const effects = lobbyStep(phones.lobbies.host, { type: 'connected' }).slice(1);
  const question = 'tovregame_user_ask_lobby_infos';
  assert(effects.some((effect) => 'send' in effect && effect.send === question));
  const answer = (...names: string[]) => {
    phones.tell('host', { type: 'stateTold', from, to, told: { players: names.map(seat) } });
    return phones.seats('host');
  };
  // She may be in somebody else's lobby.
  assert.deepEqual(answer('hugo', 'lea'), ['host', 'lea?']);
  assert.deepEqual(answer('lea'), ['host', 'lea']);
});

test('a duel takes one friend, and each phone learns of the other', () => {
  const phones = new Phones('connectfour');
  phones.invite('lea', 'hugo');
  assert.deepEqual(phones.said('host'), ['maxUsers']);
  phones.tell('host', { type: 'uninvited', person: person('lea') });
  phones.invite('hugo');
  phones.join('hugo', 'lea');
  phones.tell('host', { type: 'launch' });
  phones.wait();
  for (const [name, other] of [
    ['host', 'hugo'],
    ['hugo', 'host'],
  ] as const) {
    const { id, pseudo, profile_img: profileImg } = person(other);
    const userSelected = { idUser: id, profileImg, pseudo };
    const handOver = { launchWith: id, hostParty: name === 'host', userSelected };
    assert.deepEqual(phones.last(name), { do: 'open', handOver });
  }
});

test('teams begin once they are complete, and stand together', () => {
  // Whose line was gone just as somebody chose.
  for (const away of ['host', 'tom']) {
    const phones = new Phones('vovuvoraded', 2);
    phones.invite('lea', 'hugo', 'tom');
    phones.join('lea', 'hugo');
    phones.tell('host', { type: 'launch' });
    phones.join('tom');
    phones.tell('host', { type: 'choose', team: 'B' });
    phones.tell('lea', { type: 'choose', team: 'A' });
    phones.tell('hugo', { type: 'choose', team: 'B' });
    phones.tell('host', { type: 'launch' });
    assert.deepEqual(phones.said('host'), ['vovuvorTeams', 'chooseTeams']);
    const { host } = phones.lobbies;
    delete phones.lobbies.host;
    phones.tell('tom', { type: 'choose', team: 'A' });
    phones.lobbies.host = host!;
    phones.comeBack(away);
    phones.wait();
    phones.tell('host', { type: 'launch' });
    phones.wait();
    for (const name of ['host', 'tom']) {
      const act = phones.last(name);
      assert(act.do === 'open' && 'players' in act.handOver, `${away} was away`);
      const order = act.handOver.playersInfos.map(({ pseudo }) => pseudo);
      assert.deepEqual(order, ['lea', 'tom', 'host', 'hugo']);
    }
  }
});

test('pairs stand as they were chosen, and whoever is left over goes where there is room', () => {
  for (const [chosen, plays] of [
    ['ABAB', 'ABAB'],
    ['AACC', 'AACC'],
    ['AAAA', 'AABB'],
    ['BBBA', 'BBAA'],
    ['ABBC', 'ABBA'],
    ['AAAABC', 'AABCBC'],
    ['AAA.', 'AAA.'],
  ] as const) {
    const players = [...chosen].map((team, place) => ({
      ...{ idUser: String(place), pseudo: '', profileImg: '', isPresent: true },
      team: team === '.' ? '' : team,
    }));
    assert.equal(
      paired(players)
        .map(({ team }) => team || '.')
        .join(''),
      plays,
    );
  }
});

test('members of the live room come by themselves, until all seats are taken', () => {
  const phones = new Phones('uno');
  const dataUsers = ['lea', 'hugo', 'tom', 'awa'].map((name) => ({ idUser: person(name).id }));
  const value = { roomID: 'room7', dataUsers } as unknown as CurrentLive;
  dispatch({ type: 'SET_CURRENT_LIVE_DATA', value });
  phones.lobbies.host!.liveRoom = 'room7';
  phones.join('lea', 'stranger', 'hugo', 'tom', 'awa');
  assert.deepEqual(phones.seats('lea'), ['host', 'lea', 'hugo', 'tom']);
  assert.deepEqual(phones.acts.stranger, []);
  assert.deepEqual(phones.said('awa'), ['fullParty']);
});

test('who has missed that a quiz begins comes with its next round, unless others play it', () => {
  const playedBy = (...names: string[]) => {
    const dataUsers = names.map((name) => ({ idUser: person(name).id }));
    const dataParty = { gameType: 'private', typeContent: 'quiz', idContent: '8', dataUsers };
    return lobbyHears.GameQuizBTestEvent!({ type: 'startRound', dataParty })!;
  };
  const phones = new Phones('quizz');
  phones.invite('hugo');
  phones.join('hugo');
  phones.tell('hugo', playedBy('host', 'lea'));
  phones.tell('hugo', playedBy('lea', 'hugo'));
  assert.deepEqual(phones.acts.hugo, []);
  phones.tell('hugo', playedBy('host', 'hugo'));
  const act = phones.last('hugo');
  assert(act.do === 'openQuiz' && act.party.idContent === '8');
});

test('a host learns that a guest is gone, though nobody says so', () => {
  const phones = new Phones('quizz');
  phones.invite('hugo', 'lea');
  phones.join('hugo', 'lea');
  const { hugo } = phones.lobbies;
  delete phones.lobbies.hugo;
  // After 20 s they are asked, and on a slow line an answer takes its time.
  phones.wait(24_000);
  assert.deepEqual(phones.seats('host'), ['host', 'hugo', 'lea']);
  phones.wait(1000);
  assert.deepEqual([phones.seats('host'), phones.said('host')], [['host', 'hugo?', 'lea'], []]);

  phones.lobbies.hugo = hugo!;
  phones.comeBack('hugo');
  phones.tell('host', { type: 'launch' });
  phones.wait();
  assert.equal(phones.last('host').do, 'createParty');
  // Meanwhile the line breaks for a moment.
  phones.tell('host', { type: 'connected' });
  phones.wait(30_000);
  assert.deepEqual(phones.seats('host'), ['host', 'hugo', 'lea']);
  phones.tell('host', { type: 'partyRefused' });
  delete phones.lobbies.hugo;
  phones.wait(45_000);
  assert.deepEqual(phones.seats('host'), ['host', 'hugo?', 'lea']);
});
