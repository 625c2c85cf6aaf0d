import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';
import staffKeys from '../world/staffKeys.json';

let service: Service;
let phones: Phone[];
before(async () => {
  service = await startService({ controls: true });
  phones = await Promise.all(['nora', 'hugo', 'camille'].map((name) => Phone.of(name, service)));
  await fetch(`${service.url}/test/member`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ username: 'nora', staff: 3 }),
  });
});
after(() => {
  for (const { line } of phones) line.close();
  return service.close();
});

test('what staff withhold from a member, or hide of them, has an effect', async () => {
  const [nora, hugo, camille] = phones as [Phone, Phone, Phone];
  const idUser = 102;
  const join = () =>
    hugo.ask('/app/contents/groups/groupActions.php', { action: 'join', idGroup: 2 });
  const account = '/app/admin/users/userProfile.php';
  const withhold = (permissions: string[]) =>
    nora.ask(account, { setPermissionsUser: 1, idUser, permissions: JSON.stringify(permissions) });
  await withhold(['join_grp']);
  assert.equal((await join()).statusCode, 403);
  await withhold([]);
  assert.notEqual((await join()).statusCode, 403);

  const seesHugo = async (reader: Phone) => {
    const reply = await reader.ask('/app/contents/lastContents.php', { toShow: 200 });
    return (reply.lastContents as { id_user: number }[]).some(({ id_user: id }) => id === idUser);
  };
  assert.equal(await seesHugo(camille), true);
  await nora.ask('/app/admin/users/userBan.php', { shadowBan: 1, idUser, timeNb: 3, level: 1 });
  assert.equal(await seesHugo(camille), false);
  assert.equal(await seesHugo(hugo), true);
});

test('staff find the lists that have a name of their own', async () => {
  const path = '/app/admin/contents/contents.php';
  for (const typeContentShowed of ['loadPollsDuo', 'loadTopPolls', 'lives', 'lastPoll']) {
    const { dataContents } = await phones[0]!.ask(path, { typeContentShowed });
    assert.notDeepEqual(dataContents, [], typeContentShowed);
  }
});

test('staff read a private message once one of the two has reported it, and nobody else can', async () => {
  const [nora, hugo, camille] = phones as [Phone, Phone, Phone];
  const { finalID: idContent } = await hugo.ask('/app/social/messages/MessageSend.php', {
    type: 'text',
    idElseUser: camille.id,
    message: 'Entre nous deux',
  });
  const report = { typeContent: 'msg', idContent, message: 'Insulte' };
  const reportBy = async (phone: Phone) =>
    (await phone.ask('/app/contents/contentReport.php', report)).statusCode;
  const found = async () => {
    const search = { searchContents: 'entre nous', typeContent: 'message' };
    const reply = await nora.ask('/app/admin/contents/contents.php', search);
    return (reply.dataSearchedContents as unknown[]).length;
  };
  assert.deepEqual([await reportBy(nora), await found()], [403, 0]);
  assert.deepEqual([await reportBy(camille), await found()], [1, 1]);
});

test('staff see a reported story that has stayed on a profile, and take it away from there', async () => {
  const [nora, , camille] = phones as [Phone, Phone, Phone];
  const kept = async () => {
    const profile = await camille.ask('/app/users/profile.php', { idUser: 104 });
    const highlights = profile.dataStoriesProfile as { stories: { story: { id: number } }[] }[];
    return highlights.flatMap(({ stories }) => stories.map(({ story }) => story.id));
  };
  const [idStory] = await kept();
  const report = { typeContent: 'story', idContent: idStory, idUser: 104, message: 'Insulte' };
  await camille.ask('/app/contents/contentReport.php', report);
  const { dataReports } = await nora.ask('/app/admin/utils/reports.php', { loadMainPage: 1 });
  const [newest] = (dataReports as { untreated: { photo: string }[] }).untreated;
  assert.ok(newest?.photo);
  const path = '/app/contents/stories/storiesActions.php';
  const remove = { type: 'deleteStory', idStory };
  assert.equal((await nora.ask(path, remove)).statusCode, 403);
  const key = { ADMIN_DELETE_SECRET_KEY: staffKeys.EXPO_PUBLIC_ADMIN_DELETE_SECRET_KEY };
  assert.equal((await nora.ask(path, { ...remove, ...key })).statusCode, 1);
  assert.equal((await kept()).includes(idStory!), false);
});

test('what a colleague has deleted is gone for staff, and no longer theirs to refuse', async () => {
  const [nora, , camille] = phones as [Phone, Phone, Phone];
  const path = '/app/games/quizzCommunityActions.php';
  const remove = { action: 'deleteQuizz', questionID: 8 };
  assert.equal((await camille.ask(path, remove)).statusCode, 403);
  assert.equal((await nora.ask(path, remove)).statusCode, 1);
  assert.equal((await nora.ask(path, remove)).statusCode, 404);
});
