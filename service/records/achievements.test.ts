import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { control, Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';
import { samplePassword } from '../world/samples/members';

let service: Service;
before(async () => (service = await startService({ controls: true })));
after(() => service.close());

test('a newcomer has achieved nothing yet, and then what they do', async () => {
  await control(service, 'switches', { events: { zuzozOdov: true, razarero: true } });
  const account = { pseudo: 'zoe.b', email: 'zoe.b@example.com', password: samplePassword };
  const body = new URLSearchParams(account);
  await fetch(`${service.url}/app/auth/register.php`, { method: 'POST', body });
  await control(service, 'member', { username: 'zoe.b', gate: 'none' });
  const [zoe, nora] = [await Phone.of('zoe.b', service), await Phone.of('nora', service)];
  const achieved = async () =>
    (await zoe.ask('/app/economy/gigsShow.php', { getSuccessInfos: 1 })).userSuccess;
  assert.deepEqual(await achieved(), []);

  const question = { question: 'Mer ou montagne ?' };
  await zoe.ask('/app/contents/questions/questionsReceivedRandom.php', question);
  await zoe.ask('/app/events/ZuzozOdovActions.php', { action: 'enter' });
  await zoe.ask('/app/events/razareroActions.php', { action: 'participate' });
  const live = { createRoom: 1, subject: 'Un live', status: 0 };
  const { roomID } = await nora.ask('/app/contents/lives/tovreLiveActions.php', live);
  nora.line.emit('TovreLive_connectUser', { data: { roomID } });
  await nora.hear('TovreLive_connectUser');
  zoe.line.emit('TovreLive_connectUser', { data: { roomID } });
  await zoe.hear('TovreLive_connectUser');
  assert.deepEqual(
    new Set((await achieved()) as string[]),
    new Set([
      'user_ask_question',
      'user_ask_question_random',
      'zuzozodov_participate',
      'razarero_success',
      'tovrelive_success',
    ]),
  );
  for (const { line } of [zoe, nora]) line.close();
});
