/*
 * Checks a running service from outside: one server is started before the tests, closed after
 * them, and reached over HTTP with form posts. Members of the sample world sign in by name with
 * one shared password, and the session that comes back is spread into the fields of later
 * requests. Success is read from `statusCode` in the JSON body, where 1 means done. All tests
 * share that one service, so what one writes is still there for the next; each signs in anew, as
 * the first test ends Camille's session.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Service } from './server';
import { startService } from './server';
import { samplePassword } from './world/samples/members';

let service: Service;
before(async () => (service = await startService()));
after(() => service.close());

type Reply = Record<string, unknown> & { statusCode: number };

/**
 * `fetch` derives the content type from the body: URL-encoded for `URLSearchParams`, multipart
 * with its boundary for `FormData`, so no header is set by hand. The HTTP status is not looked at,
 * and a body that isn't JSON makes the call throw.
 */
async function post(path: string, fields: Record<string, string> | FormData): Promise<Reply> {
  const body = fields instanceof FormData ? fields : new URLSearchParams(fields);
  const response = await fetch(service.url + path, { method: 'POST', body });
  return (await response.json()) as Reply;
}

type Session = Awaited<ReturnType<typeof signIn>>;

/**
 * The names of the two fields are those that the requests expect, so a session can be spread into
 * them. A refused sign-in doesn't throw here: `String` turns a missing id into 'undefined', and
 * the failure shows in a later assertion.
 */
async function signIn(username: string) {
  const reply = await post('/app/auth/login.php', { username, password: samplePassword });
  return { idUserSession: String(reply.idUser), token: String(reply.token) };
}

/**
 * Reads one content as a given member sees it. The answer is a list of one or null; null and an
 * empty list both become an empty object, so a hidden content shows up as fields that are
 * undefined.
 */
async function seen(by: Session, type: string, id: number) {
  const fields = { ...by, type, id: String(id) };
  const found = (await post('/app/contents/showContent.php', fields)) as unknown as [Reply] | null;
  return found?.[0] ?? ({} as Reply);
}

test('a session is its id and token together; each path says no in its own way', async () => {
  const camille = await signIn('camille');
  const hugo = await signIn('hugo');
  // Both halves are valid, but they come from two different sessions.
  const stolen = { idUserSession: camille.idUserSession, token: hugo.token };
  const code = async (path: string, fields: Record<string, string>) =>
    (await post(path, fields)).statusCode;

  assert.equal(await code('/app/retrieve_various_infos.php', { ...stolen, mainInfos: '1' }), 976);
  assert.equal(await code('/app/mainInfos.php', stolen), 0);
  assert.equal(await code('/app/contents/lastContents.php', stolen), 401);
  // The matching pair passes where the mixed one got 401, so the refusal comes from the mix and
  // not from the path or its fields.
  assert.equal(await code('/app/contents/lastContents.php', camille), 1);

  await post('/app/auth/disconnect.php', camille);
  assert.equal(await code('/app/mainInfos.php', camille), 0);
});

test('a vote counts once, shows to others and can be taken back', async () => {
  const camille = await signIn('camille');
  const created = await post('/app/contents/contentCreate.php', {
    ...camille,
    typeContent: 'poll',
    question: 'Thé ou café ?',
    answer1: 'Thé',
    answer2: 'Café',
  });
  const [{ id }] = created.contentCreated as [{ id: number }];
  const hugo = await signIn('hugo');
  const vote = { ...hugo, action: 'vote', idPoll: String(id), answerChoosed: '2' };

  assert.equal((await post('/app/contents/polls/pollsActions.php', vote)).statusCode, 1);
  // The second vote is the very same request. Any code but 1 will do, and the count of 1 below
  // shows that it left no trace.
  assert.notEqual((await post('/app/contents/polls/pollsActions.php', vote)).statusCode, 1);
  const poll = await seen(camille, 'poll', id);
  // The comparison is strict about types: `answer2vote` is a string, `nbVotes` a number. `voted`
  // is 0 for Camille, who hasn't voted, and the name of the answer for Hugo, who has.
  assert.deepEqual([poll.answer2vote, poll.nbVotes, poll.voted], ['1', 1, 0]);
  assert.equal((await seen(hugo, 'poll', id)).voted, 'answer2');
  const voters = await post('/app/economy/detectiveShowAnswers.php', {
    ...hugo,
    typeContent: 'poll',
    idContent: String(id),
  });
  // One's own answer isn't for sale.
  assert.equal((voters.dataContents as { answer?: string }[])[0]?.answer, 'Café');

  // Takes back Hugo's only vote, so the count that Camille reads goes from 1 to 0.
  const back = { ...hugo, action: 'cancelReact', typeContent: 'poll', idContent: String(id) };
  await post('/app/contents/contentActions.php', back);
  assert.equal((await seen(camille, 'poll', id)).nbVotes, 0);
});

test('whom a member has blocked can’t reach them any more', async () => {
  const [jade, paulo] = [await signIn('jade.qn'), await signIn('paulo_lo')];
  const { idUserSession: idElseUser } = jade;
  await post('/app/users/userActions.php', {
    ...jade,
    action: 'blockUser',
    idElseUser: paulo.idUserSession,
  });
  // Each path with the fields of its own that it needs; the session and the target are added in
  // the loop.
  const ways: [path: string, fields: Record<string, string>][] = [
    ['/app/users/userFollow.php', { type: '1' }],
    ['/app/users/userVov.php', { giveVov: '1' }],
    ['/app/users/profileReviewActions.php', { action: 'note', note: '1', anonymous: '1' }],
    [
      '/app/contents/questions/questionsReceivedActions.php',
      { action: 'ask', question: 'Pourquoi ?', anonymous: '1' },
    ],
  ];
  for (const [path, fields] of ways) {
    // Paulo acts and Jade is the target, the reverse of the block above. The path serves as the
    // assertion's message, to tell which of the ways let him through.
    const { statusCode } = await post(path, { ...paulo, idElseUser, ...fields });
    assert.notEqual(statusCode, 1, path);
  }
});

test('what a member sends can be read back, unless it is no picture', async () => {
  const camille = await signIn('camille');
  // The file travels under the same name as the value of `type`. Its declared type is image/png
  // whatever the bytes are, so the two uploads below differ in their content alone.
  const send = (data: Uint8Array<ArrayBuffer>) => {
    const form = new FormData();
    for (const [name, value] of Object.entries({ ...camille, type: 'profileImg' })) {
      form.append(name, value);
    }
    form.append('profileImg', new Blob([data], { type: 'image/png' }), 'default');
    return post('/app/users/userParams.php', form);
  };
  // The first four bytes of the PNG signature, then filler: enough to be taken for a picture, and
  // short enough to compare byte by byte.
  const picture = new Uint8Array([0x89, 0x50, 0x4e, 0x47, 1, 2, 3]);

  const { returnedValue } = await send(picture);
  const media = await fetch(`${service.url}/app/medias/users/avatars/${String(returnedValue)}`);
  assert.deepEqual(new Uint8Array(await media.arrayBuffer()), picture);
  assert.notEqual((await send(new TextEncoder().encode('<script>'))).statusCode, 1);
});

test('an anonymous author stays hidden from everybody else', async () => {
  const [camille, hugo] = [await signIn('camille'), await signIn('hugo')];
  const created = await post('/app/contents/contentCreate.php', {
    ...camille,
    typeContent: 'opinion',
    question: 'Je préfère ne pas dire qui je suis',
    anonymous: 'true',
  });
  const [{ id }] = created.contentCreated as [{ id: number }];

  // The whole reply is searched as text, so the name would be found in any field, at any depth and
  // in either case.
  assert.doesNotMatch(JSON.stringify(await seen(hugo, 'opinion', id)), /camille/i);
  assert.equal((await seen(camille, 'opinion', id)).id_user, Number(camille.idUserSession));
});

test('a private account is read and met by those alone whom it has let in', async () => {
  const nathan = await signIn('nathan.run');
  const [camille, hugo] = [await signIn('camille'), await signIn('hugo')];
  const created = await post('/app/contents/contentCreate.php', {
    ...nathan,
    typeContent: 'opinion',
    question: 'Entre nous',
  });
  const [{ id }] = created.contentCreated as [{ id: number }];
  const about = { typeContent: 'opinion', idContent: String(id) };
  const comment = await post('/app/contents/comments/contentCommentAdd.php', {
    ...nathan,
    ...about,
    msg: 'Dis-moi',
  });
  const reply = await post('/app/contents/replies/AnswersUnderAdd.php', {
    ...nathan,
    idAnswer: String(comment.idContentCreated),
    answer: 'Vas-y',
  });
  // Reacts to the reply under the comment, two levels below the content, where the privacy of the
  // account still has to count.
  const react = async (by: Session) => {
    const fields = { ...by, idContent: String(reply.idAnswerCreated), action: '1', react: '1' };
    return (await post('/app/contents/replies/contentAnswersLike.php', fields)).statusCode;
  };
  // Hugo is among those whom Nathan has let in, Camille isn't; the order of the codes follows that
  // of the calls.
  assert.deepEqual([await react(camille), await react(hugo)], [404, 1]);

  /** The question that the second one finds, asked by the first. */
  const ask = async (by: Session, to: Session) => {
    const path = '/app/contents/questions/questionsReceivedActions.php';
    const fields = { ...by, idElseUser: to.idUserSession, question: 'Ça va ?', anonymous: 'false' };
    await post(path, { ...fields, action: 'ask' });
    const shown = await post('/app/contents/questions/questionsReceivedShow.php', to);
    // Takes the first question of the list, so the one just asked must come first there.
    const [{ id: asked }] = shown.questionsReceived as [{ id: number }];
    await post(path, {
      ...to,
      action: 'answer',
      idQuestionReceived: String(asked),
      answer: 'Oui',
    });
    return asked;
  };
  // An answer belongs to who was asked.
  const toCamille = await ask(nathan, camille);
  // The two questions mirror each other: in the first the private account asks, in the second it
  // is asked. Camille may read only the one that she answered herself.
  const toNathan = await ask(hugo, nathan);
  assert.equal((await seen(camille, 'question_received', toCamille)).message, 'Oui');
  assert.equal((await seen(camille, 'question_received', toNathan)).message, undefined);
});
