import assert from 'node:assert/strict';
import { test } from 'node:test';
import { uptime } from '../../platform/uptime';
import { tryParty } from '../../shared/ask/tryParty';
import type { PollsDuo, PollsDuoAct, PollsDuoEvent } from './game';
import { firstDuo, goesOn, hears, step } from './game';

const [me, other] = ['1', '2'].map((idUser) => ({ idUser, pseudo: idUser, profileImg: '' }));

test('a host with an earlier version plays the polls that it has drawn last, though it began with others', () => {
  const transact = (partyID: number, poll: number) =>
    hears.poll_duo_connect_transact({
      ...{ type: 'sended_infos_game', idUserSession: 2, idElseUser: 1, partyID },
      dataParty: { dataQuestions: [{ id: poll, questions: 'Thé ou café ?' }] },
    });
  const events = [
    transact(7, 70),
    hears.poll_duo_start_party({ partyID: 7 }),
    hears.poll_duo_start_round({ partyID: 7, indexCurrentQuestion: 0 }),
    { type: 'vote', voteNB: 1 },
    transact(8, 80),
    hears.poll_duo_start_party({ partyID: 8 }),
    hears.poll_duo_start_round({ partyID: 7, indexCurrentQuestion: 0 }),
    hears.poll_duo_start_round({ partyID: 8, indexCurrentQuestion: 0 }),
    // Another phone of theirs leaves the former one.
    hears.POLL_DUO_DELETE_PLAYER({ idUser: 2, partyID: 7 }),
  ] as PollsDuoEvent[];
  let duo = firstDuo(me!, other!, false);
  const launched = events.flatMap((event) => {
    const [next, ...effects] = step(duo, event);
    duo = next;
    return effects.flatMap((effect) => ('bare' in effect ? [effect.bare] : []));
  });
  const { stage, partyID, polls, sent } = duo;
  assert.deepEqual([stage, partyID, polls[0]!.id, sent], ['round', 8, '80', null]);
  assert.equal(launched.filter((each) => 'type' in each).length, 2);
});

test('a host who leaves before the last page has played to the end all the same', () => {
  const poll = { id: 70, questions: 'Thé ou café ?' };
  const drawn = {
    partyID: 7,
    polls: hears.poll_duo_connect_transact({
      ...{ type: '', idUserSession: 2, idElseUser: 1 },
      dataParty: { dataQuestions: [poll] },
    })!.dataParty.dataQuestions,
  };
  const events = [
    { type: 'invite' },
    { type: 'drawn', ...drawn },
    hears.poll_duo_start_party({ partyID: 7 }),
    hears.poll_duo_start_round({ partyID: 7, indexCurrentQuestion: 0 }),
    hears.poll_duo_end_round({ partyID: 7, votedSames: 1 }),
  ] as PollsDuoEvent[];
  const toldAfter = (count: number) => {
    const duo = events
      .slice(0, count)
      .reduce((now, event) => step(now, event)[0], firstDuo(me!, other!, true));
    const [, ...effects] = step(duo, { type: 'closed' });
    return effects.flatMap((effect) => ('percentGame' in effect ? [effect.percentGame] : []));
  };
  assert.deepEqual([toldAfter(4), toldAfter(5)], [[], ['100.0%']]);
});

test('two who were both away as the last poll ended tell each other what they know, and then no more', () => {
  const polls = [{ id: 70, questions: 'Thé ou café ?' }];
  const shape = hears.poll_duo_connect_transact;
  const { dataParty } = shape({
    idUserSession: 2,
    idElseUser: 1,
    dataParty: { dataQuestions: polls },
  })!;
  const back = (own: typeof me, their: typeof me): PollsDuo => ({
    ...firstDuo(own!, their!, own === me),
    ...{ stage: 'round', partyID: 7, polls: dataParty.dataQuestions, endsAt: uptime() - 1000 },
    ...{ votes: [{ idUser: own!.idUser, indexVote: 0, voteNB: 2 }], isSure: false },
  });
  const phones = [back(me, other), back(other, me)];
  const said: string[] = [];
  const waiting = phones.map((duo) => goesOn(duo)!.ask as { send: string; data: object });
  for (const { send, data } of waiting) {
    said.push(send);
    phones.forEach((duo, place) => {
      const [next, ...effects] = step(
        duo,
        hears[send as keyof typeof hears](data) as PollsDuoEvent,
      );
      phones[place] = next;
      waiting.push(...effects.flatMap((effect) => ('data' in effect ? (effect as never) : [])));
    });
    assert(said.length < 9);
  }
  assert.equal(said.length, 4);
  for (const duo of phones) {
    assert.deepEqual([duo.isSure, duo.showsResults, duo.votedSames], [true, true, 1]);
    assert.equal(goesOn(duo), null);
  }
});

test('whoever has refused while their host looked at another app is asked whether, and not invited again', () => {
  const sent = ([, ...effects]: ReturnType<typeof step>) =>
    effects.flatMap((effect) => ('send' in effect ? [effect.send] : []));
  const waits: PollsDuo = { ...firstDuo(me!, other!, true), stage: 'inviting' };
  assert.deepEqual(sent(step(waits, { type: 'connected' })), ['tovregame_user_ask_lobby_infos']);
  assert.deepEqual(sent(step(waits, { type: 'remind' })), ['tovregame_user_invit']);
  const refusal = { answer: 0, idUserSession: other!.idUser, idElseUser: me!.idUser };
  const [refused] = step(waits, hears.tovregame_user_invit(refusal)!);
  assert.deepEqual(sent(step(refused, { type: 'remind' })), []);
});

test('whoever looks at another app as their duel is about to begin asks for it once they are back', (t) => {
  t.mock.timers.enable({ apis: ['setTimeout', 'setInterval', 'Date'] });
  const told: string[] = [];
  const outside = {
    send: (event: string) => void told.push(event),
    act: (act: PollsDuoAct) => void told.push(act.do),
    renew() {},
  };
  const guest = tryParty<PollsDuo, PollsDuoEvent, PollsDuoAct>(
    { start: firstDuo(me!, other!, false), step, goesOn, hears },
    outside,
  );
  guest.line(true);
  t.mock.timers.tick(10);
  guest.tell({ type: 'away', at: uptime() });
  guest.line(false);
  t.mock.timers.tick(60_000);
  guest.line(true);
  t.mock.timers.tick(10);
  guest.end();
  assert.deepEqual(told, ['poll_duo_connect_transact', 'poll_duo_connect_transact']);
});

test('who had no line as the last poll ended learns what the other has answered meanwhile', () => {
  const vote = { idUser: '2', indexVote: 0, voteNB: 1 };
  const ended = (own: typeof me, their: typeof me, votes: PollsDuo['votes']): PollsDuo => ({
    ...firstDuo(own!, their!, own === me),
    ...{ stage: 'end', partyID: 7, votes },
  });
  let said: PollsDuoEvent = { type: 'connected' };
  let duo = ended(me, other, []);
  for (const phone of [duo, ended(other, me, [vote]), duo]) {
    const [next, effect] = step(phone, said);
    duo = next;
    if (!effect) break;
    const { send, data } = effect as { send: keyof typeof hears; data: object };
    said = hears[send](data) as PollsDuoEvent;
  }
  assert.deepEqual(duo.votes, [vote]);
});

test('who asked how it stands as the other one was given up stays on the last page, whatever comes late', () => {
  const told = hears.POLL_DUO_SENDED_INFOS_CURRENT_PARTY({
    ...{ idUser: 2, idElseUser: 1, partyID: 7 },
    infosParty: { indexCurrentQuestion: 0, dataQuestions: [{ id: 70, questions: 'Thé ?' }] },
  })!;
  const asking: PollsDuo = {
    ...firstDuo(me!, other!, true),
    ...{ stage: 'round', partyID: 7, polls: told.infosParty.dataQuestions, isSure: false },
  };
  const [left] = step(asking, hears.POLL_DUO_DELETE_PLAYER({ idUser: 2 })!);
  const [{ stage, hasLeft }] = step(left, told);
  assert.deepEqual([stage, hasLeft], ['end', true]);
});

test('whoever was away for so long that the other one has given them up reads that it is over', () => {
  const polls = hears.poll_duo_connect_transact({
    ...{ type: '', idUserSession: 2, idElseUser: 1 },
    dataParty: { dataQuestions: [{ id: 70, questions: 'Thé ou café ?' }] },
  })!.dataParty.dataQuestions;
  const round = { stage: 'round', partyID: 7, polls } as const;
  const stayed: PollsDuo = { ...firstDuo(me!, other!, true), ...round };
  const back: PollsDuo = { ...firstDuo(other!, me!, false), ...round, isSure: false };
  const [over] = step(stayed, hears.POLL_DUO_DELETE_PLAYER({ idUser: 2 })!);
  const { send, data } = goesOn(back)!.ask as { send: keyof typeof hears; data: object };
  const [, answer] = step(over, hears[send](data) as PollsDuoEvent);
  const told = answer as { send: keyof typeof hears; data: object };
  const [{ stage, hasLeft }] = step(back, hears[told.send](told.data) as PollsDuoEvent);
  assert.deepEqual([stage, hasLeft], ['end', true]);
});
