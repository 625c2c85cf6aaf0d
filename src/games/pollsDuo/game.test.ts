import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { PollsDuoEvent } from './game';
import { firstDuo, hears, step } from './game';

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
