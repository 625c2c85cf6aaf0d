import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, Phone } from '../phone';
import { startService } from '../server';

const [show, act] = ['/app/events/missMisterShow.php', '/app/events/missMisterActions.php'];
const late = 200;
const notNow = 4;

/** In which phase one may apply, vote for a finalist or for anybody else, and see the first round. */
const phases: [phase: number, apply: number, final: number, other: number, results: number][] = [
  [1, 1, notNow, notNow, notNow],
  [2, late, 1, notNow, notNow],
  [3, late, 1, notNow, 1],
  [0, late, notNow, notNow, 1],
  [-1, late, notNow, notNow, 1],
];

test('each phase of the contest allows what it is there for', async () => {
  const service = await startService({ controls: true });
  const turn = (davovidir: number) => control(service, 'switches', { events: { davovidir } });
  const [camille, hugo] = [await Phone.of('camille', service), await Phone.of('hugo', service)];
  await turn(3);
  const { dataMiss } = await hugo.ask(show, { action: 'loadHome' });
  const [{ id_user: finalist }] = dataMiss as [{ id_user: number }];

  for (const [phase, ...expected] of phases) {
    await turn(phase);
    const apply = { action: 'participate', message: 'Je ris à mes propres blagues' };
    const codes = [
      await camille.ask(act, apply),
      await hugo.ask(act, { action: 'vote', idElseUser: finalist }),
      // She has applied, and staff haven't accepted her.
      await hugo.ask(act, { action: 'vote', idElseUser: camille.id }),
      await hugo.ask(show, { action: 'seeResultsFirstRound' }),
    ].map(({ statusCode }) => statusCode);
    assert.deepEqual(codes, expected, `phase ${phase}`);
  }
  await service.close();
});
