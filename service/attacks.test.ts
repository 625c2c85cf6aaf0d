import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import type { OpenCall } from './feature';
import { features } from './features/table';
import { control, Phone } from './phone';
import type { Service } from './server';
import { startService } from './server';
import staffKeys from './world/staffKeys.json';
import { samplePassword } from './world/samples/members';

let service: Service;
let camille: Phone;
let hugo: Phone;
before(async () => {
  const look = { open: { '/look.php': ({ files }: OpenCall) => Object.keys(files) } };
  service = await startService({ controls: true, features: { ...features, look } });
});
after(() => service.close());
beforeEach(async () => {
  await control(service, 'reset');
  [camille, hugo] = [await Phone.of('camille', service), await Phone.of('hugo', service)];
});

const write = (by: Phone, to: Phone, more: object = {}) =>
  by.ask('/app/social/messages/MessageSend.php', {
    ...{ type: 'text', idElseUser: to.id, message: 'Entre nous', ...more },
  });

/** Hugo posts something. */
const post = (question: string) =>
  hugo.ask('/app/contents/contentCreate.php', { typeContent: 'opinion', question });

/** What a line that somebody else has opened with camille's token hears after she has ended the session. */
async function heardAfter(path: string, fields: object = {}) {
  const thief = await Phone.of('camille', service);
  thief.line.close();
  await thief.connect(camille.session);
  assert.equal((await camille.ask(path, { ...fields })).statusCode, 1);
  const owner = await Phone.of('camille', service);
  await write(hugo, owner);
  // By then whoever still listens has heard it too.
  await owner.hear(`MessagesUserID=${owner.id}`);
  for (const { line } of [thief, owner]) line.close();
  return thief.heard.filter(({ event }) => event.startsWith('Messages'));
}

/** What somebody tries, what comes of it, and what that has to be. */
const attacks: [what: string, tried: () => Promise<unknown>, comesOfIt: unknown][] = [
  [
    'a picture whose name spells a script',
    async () => {
      const signs = Buffer.from('<script/>').toString('hex').match(/../g)!;
      return (await fetch(`${service.url}/app/medias/a/${signs.join('-')}.svg`)).status;
    },
    404,
  ],
  [
    'a picture that is opened as a page',
    async () =>
      (await fetch(`${service.url}/app/medias/a/1f355.svg`)).headers.get('content-security-policy'),
    'sandbox',
  ],
  [
    'hashtags that are called as what every object has',
    async () => {
      await post('Salut #constructor #toString #valueOf');
      const answers = [
        await camille.ask('/app/contents/forYouContents.php'),
        await camille.ask('/app/utils/searchShow.php', {
          searchText: 'constructor',
          typeContent: 'constructor',
        }),
      ];
      return answers.filter(({ statusCode }) => statusCode === 500);
    },
    [],
  ],
  [
    'a stolen session, once the password is a new one',
    () =>
      heardAfter('/app/users/userParams.php', {
        type: 'setPassword',
        oldPassword: samplePassword,
        newPassword: samplePassword,
        newPasswordConfirm: samplePassword,
      }),
    [],
  ],
  ['a stolen session, once its owner has left', () => heardAfter('/app/auth/disconnect.php'), []],
  [
    'the key for answering in the service’s name, used for its account',
    async () => {
      await control(service, 'member', { username: 'hugo', staff: 1 });
      const adminTOKEN = staffKeys.EXPO_PUBLIC_ADMIN_TOKEN;
      const key = { idUserSession: 1, adminTOKEN };
      const answers = [
        await hugo.ask('/app/auth/deleteAccount.php', key),
        await write(hugo, camille, key),
      ];
      return answers.map(({ statusCode }) => statusCode);
    },
    [401, 1],
  ],
  [
    'the service’s account, changed by the staff',
    async () => {
      await control(service, 'member', { username: 'hugo', staff: 2 });
      const change = { setProfileInfos: 1, idUser: 1, type: 'Mot de passe', value: 'chocolat-9' };
      return (await hugo.ask('/app/admin/users/userProfile.php', change)).statusCode;
    },
    403,
  ],
  [
    'a post with a picture whose address does something',
    async () => {
      await camille.ask('/app/contents/contentCreate.php', {
        ...{ typeContent: 'opinion', question: 'Regarde', gif: `${service.url}/test/reset` },
      });
      const session = new URLSearchParams(camille.session);
      const open = async (path: string) => (await fetch(service.url + path)).status;
      const opened = [
        await open('/test/reset'),
        await open(`/app/auth/deleteAccount.php?${session}`),
        await open('/test/requests'),
      ];
      return [...opened, (await camille.ask('/app/contents/lastContents.php')).statusCode];
    },
    [405, 405, 200, 1],
  ],
  [
    'an e-mail address of ten thousand signs',
    async () => {
      const email = `${'a@'.repeat(4999)}a`;
      const start = performance.now();
      const fields = { pseudo: 'zoe', email, password: samplePassword };
      const { statusCode } = await hugo.ask('/app/auth/register.php', fields);
      const change = { type: 'email', value: email };
      const answers = [
        statusCode,
        (await hugo.ask('/app/users/userParams.php', change)).statusCode,
      ];
      return [...answers, performance.now() - start < 5000];
    },
    [652, 2, true],
  ],
  [
    'files of somebody who isn’t signed in, or too many fields beside one',
    async () => {
      const upload = async (session: object, fields = 1) => {
        const body = new FormData();
        for (const [name, value] of Object.entries(session)) body.append(name, String(value));
        for (let count = 0; count < fields; count += 1) body.append(`field${count}`, '1');
        body.append('media', new Blob([new Uint8Array(5_000_000)]), 'photo.jpg');
        return (await fetch(`${service.url}/look.php`, { method: 'POST', body })).json();
      };
      const answers = [await upload({}), await upload(camille.session)];
      return [...answers, (await upload(camille.session, 20_000)).statusCode];
    },
    [[], ['media'], 413],
  ],
  [
    'a sound that its commenter hasn’t bought',
    async () => {
      const { contentCreated } = await post('Écoute');
      const [{ id: idContent }] = contentCreated as [{ id: number }];
      const comment = { typeContent: 'opinion', idContent, soundbox_id: 8 };
      const add = () => hugo.ask('/app/contents/comments/contentCommentAdd.php', comment);
      const { statusCode } = await add();
      await control(service, 'member', { username: 'hugo', grade: 'vip' });
      return [statusCode, (await add()).statusCode];
    },
    [5, 1],
  ],
  [
    'hundreds of anonymous questions',
    async () => {
      const path = '/app/contents/questions/questionsReceivedActions.php';
      const question = { action: 'ask', idElseUser: camille.id, anonymous: true };
      for (let count = 0; count < 50; count += 1) {
        await hugo.ask(path, { ...question, question: `Alors ? ${count}` });
        const body = new URLSearchParams({ id: String(camille.id), question: `Et là ? ${count}` });
        await fetch(`${service.url}/ask`, { method: 'POST', body });
      }
      const page = await camille.ask('/app/contents/questions/questionsReceivedShow.php');
      const questions = page.questionsReceived as { question: string }[];
      return questions.filter(({ question: text }) => /^(Alors|Et là)/.test(text)).length;
    },
    10,
  ],
  ['a text of a million signs', async () => (await post('@a '.repeat(333_333))).statusCode, 413],
  [
    'a form of a hundred thousand fields',
    () => {
      const fields = Array.from({ length: 100_000 }, (_, place) => [`field${place}`, 1]);
      return hugo
        .ask('/app/contents/lastContents.php', Object.fromEntries(fields))
        .then(({ statusCode }) => statusCode);
    },
    413,
  ],
  [
    'a line of nobody’s, on which somebody speaks as the team',
    async () => {
      hugo.line.close();
      await hugo.connect({});
      hugo.line.emit('MaintenanceChat', { data: { pseudoUser: 'Rozider', message: 'Ton code ?' } });
      await hugo.line
        .timeout(200)
        .emitWithAck('nothing')
        .catch(() => {});
      return camille.heard.filter(({ event }) => event === 'MaintenanceChat');
    },
    [],
  ],
  [
    'thousands of signs that somebody writes',
    async () => {
      const typing = { type: 'typing', idUser: hugo.id, idElseUser: camille.id };
      for (let count = 0; count < 5000; count += 1) {
        hugo.line.emit('MessageConversation', { ...typing, typing: count % 2 });
      }
      await hugo.line
        .timeout(200)
        .emitWithAck('nothing')
        .catch(() => {});
      return camille.heard.length < 1000;
    },
    true,
  ],
];

for (const [what, tried, comesOfIt] of attacks) {
  test(`no harm comes of ${what}`, async () => {
    assert.deepEqual(await tried(), comesOfIt);
    for (const { line } of [camille, hugo]) line.close();
  });
}
