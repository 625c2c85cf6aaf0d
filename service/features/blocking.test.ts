/*
 * Checks what a block between two members hides, what it forbids, and what it must leave alone so
 * that nobody anonymous is given away. One service serves all tests; `before` fills it with traces
 * of Camille and Hugo wherever they could meet, often on Nora's ground. The tests ask through
 * phones and also read and change the service's `world` directly. They run in order on the same
 * state, so each but the last lifts the blocks that it sets.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { control, Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';
import type { World } from '../world/world';
import { features } from './table';

type Sent = Record<string, unknown>;

let service: Service;
/**
 * The service's own live state, not a copy: what tests write here changes its next replies.
 */
let world: World;
let phones: Phone[];
/** What Nora has written, and what the two others have written there. */
let content: number;
/**
 * Nora's comment under her own content, where the two others leave their replies.
 */
let comment: number;
let group: number;

before(async () => {
  // An additional open path whose only work is to hand its world to the tests.
  const look = { open: { '/look.php': (call: { world: World }) => void (world = call.world) } };
  service = await startService({ controls: true, features: { ...features, look } });
  // Must be awaited before anything touches `world`, which is unset until this call arrives.
  await fetch(`${service.url}/look.php`, { method: 'POST' });
  // Promise.all keeps the order of the names, so the phones are Camille, Hugo and Nora wherever
  // they are taken apart.
  phones = await Promise.all(['camille', 'hugo', 'nora'].map((name) => Phone.of(name, service)));
  const [camille, hugo, nora] = phones as [Phone, Phone, Phone];
  content = await post(nora, 'Qui vient ?');
  comment = await say(nora, content, 'Moi');
  group = [...world.groups.keys()][0]!;
  // Goes both ways, because each test of sight asks from both sides: what Camille leaves is for
  // Hugo to find, and the reverse.
  for (const [phone, other] of [
    [camille, hugo],
    [hugo, camille],
  ] as const) {
    // Commenting on the other's own post gives that one a reason to be notified.
    await say(phone, await post(other, `De ${other.username}`), 'Pas moi');
    await say(phone, content, 'Peut-être');
    const about = { action: 'note', idElseUser: nora.id, note: 7, comment: 'Ça va' };
    await phone.ask('/app/users/profileReviewActions.php', about);
    await phone.ask('/app/users/profile.php', { idUser: other.id });
    world.members.get(phone.id)!.grade = 'premium';
    // Names the other as a viewer, so that the list of who has seen the story has an entry.
    const story = { id: world.nextId('story'), author: phone.id, viewers: new Set([other.id]) };
    // A copy of the first story with its own id, author and viewers, which are spread last to win
    // over the copied ones. As new stories go to the end, the second round copies the same one.
    world.stories.push({ ...world.stories[0]!, ...story });
    await phone.ask('/app/contents/replies/AnswersUnderAdd.php', {
      idAnswer: comment,
      answer: 'Ah',
    });
    const said = { author: phone.id, type: 'text', text: 'Salut', date: Date.now() } as const;
    world.groups.get(group)!.members.set(phone.id, 0);
    // The second round overwrites this, so Hugo owns the group in the tests.
    world.groups.get(group)!.owner = phone.id;
    // This 'Salut' is looked for again in the test about staff.
    world.groups.get(group)!.messages.push({ id: world.nextId('group message'), ...said });
  }
});
after(() => service.close());

/**
 * Posts a signed opinion and returns its id, taken from the first entry of what the reply says was
 * created.
 */
async function post(by: Phone, question: string): Promise<number> {
  const made = await by.ask('/app/contents/contentCreate.php', {
    typeContent: 'opinion',
    question,
  });
  return (made.contentCreated as { id: number }[])[0]!.id;
}

/**
 * Comments on an opinion and returns the id of the comment, which later calls use to like it or
 * reply to it.
 */
async function say(by: Phone, idContent: number, msg: string): Promise<number> {
  const fields = { typeContent: 'opinion', idContent, msg };
  const { idContentCreated } = await by.ask('/app/contents/comments/contentCommentAdd.php', fields);
  return Number(idContentCreated);
}

/**
 * A switch, not a setting: the same call blocks and, sent again, lifts the block. A test that
 * calls it an odd number of times leaves the block to the tests after it.
 */
const block = (by: Phone, { id }: Phone) =>
  by.ask('/app/users/userActions.php', { action: 'blockUser', idElseUser: id });

/** Where the two find each other. */
const places: [place: string, path: string, fields: (other: Phone) => Sent][] = [
  ['the latest contents', '/app/contents/lastContents.php', () => ({ toShow: 40 })],
  [
    'comments',
    '/app/contents/showContent.php',
    () => ({ type: 'opinion', id: content, IDToShow: 0 }),
  ],
  ['replies', '/app/contents/replies/AnswersUnderShow.php', () => ({ idContent: comment })],
  ['notifications', '/app/social/notifications/notificationShow.php', () => ({})],
  [
    'the search',
    '/app/utils/searchShow.php',
    ({ username }) => ({ searchText: username.slice(1), typeContent: 'users' }),
  ],
  [
    'whom to mention',
    '/app/utils/searchShow.php',
    ({ username }) => ({ searchText: username.slice(1), searchUserIdentification: 1 }),
  ],
  [
    'reviews of somebody else',
    '/app/users/profileReviewShow.php',
    () => ({ action: 'showReviews', idElseUser: phones[2]!.id }),
  ],
  [
    'who has seen a story',
    '/app/contents/stories/storiesShow.php',
    () => ({ type: 'getStoriesViews' }),
  ],
  ['who came to a profile', '/app/economy/premiumLoad.php', () => ({ loadProfileVisits: 1 })],
  ['a group', '/app/contents/groups/groupShow.php', () => ({ type: 'showHome', idGroup: group })],
];

test('two who are apart see nothing of each other, and find it again when the block is lifted', async () => {
  const [camille, hugo] = phones as [Phone, Phone];
  // Asks each of the ten places from both sides and notes whether the other's name occurs: twenty
  // entries, with keys such as 'camille: comments'.
  async function seen() {
    const found: Record<string, boolean> = {};
    for (const [one, other] of [
      [camille, hugo],
      [hugo, camille],
    ] as const) {
      for (const [place, path, fields] of places) {
        const reply = JSON.stringify(await one.ask(path, fields(other)));
        // With its quotation marks the name must be a whole value, so a text like 'De hugo'
        // doesn't count. Nor would a reply that repeats the search, which leaves out the first
        // letter.
        found[`${one.username}: ${place}`] = reply.includes(`"${other.username}"`);
      }
    }
    return found;
  }
  const everywhere = await seen();
  // The set shrinks twenty equal answers to one. Without this step, a place that never shows the
  // other would pass the check under the block. The third argument prints which entry differs.
  assert.deepEqual([...new Set(Object.values(everywhere))], [true], JSON.stringify(everywhere));
  await block(camille, hugo);
  const nowhere = await seen();
  assert.deepEqual([...new Set(Object.values(nowhere))], [false], JSON.stringify(nowhere));
  await block(camille, hugo);
  // Compares entry by entry with the state before the block, so nothing may stay hidden once it is
  // lifted.
  assert.deepEqual(await seen(), everywhere);
});

test('who has been blocked answers, reacts to, mentions and notifies the other no longer', async () => {
  const [camille, hugo, nora] = phones as [Phone, Phone, Phone];
  const own = await post(camille, 'Un avis ?');
  // Post, comment and letter are all made before the block, so that what is refused later is
  // refused because of it.
  const word = await say(camille, content, 'Voilà');
  const send = '/app/social/messages/MessageSend.php';
  const letter = await camille.ask(send, { type: 'text', idElseUser: hugo.id, message: 'Adieu' });
  await block(camille, hugo);
  // Remembers how many notices there were, to pick out those that Hugo's attempts add.
  const notices = world.notices.length;
  const refused: [string, Sent][] = [
    ['comments/contentCommentAdd.php', { typeContent: 'opinion', idContent: own, msg: 'Nul' }],
    ['comments/contentCommentLike.php', { idContent: word, react: 1, action: 1 }],
    ['replies/AnswersUnderAdd.php', { idAnswer: word, answer: 'Nul' }],
  ];
  for (const [path, fields] of refused) {
    // The blocked member gets the same 404 as for content that is gone.
    assert.equal((await hugo.ask(`/app/contents/${path}`, fields)).statusCode, 404, path);
  }
  const react = { type: 'react', idContent: letter.finalID, emoji: '🙄' };
  // A reaction to a letter received earlier is refused with 403 instead.
  assert.equal((await hugo.ask(send, react)).statusCode, 403);
  const storyID = world.stories.find(({ author }) => author === camille.id)!.id;
  await hugo.ask(send, { type: 'text', idElseUser: nora.id, message: 'Vois', storyID });
  // The message to Nora is sent all the same, but without the reference to Camille's story.
  assert.equal(world.messages.at(-1)!.param, null);
  const pair = { idUserSession: hugo.id, idElseUser: camille.id };
  hugo.line.emit('poll_duo_connect_transact', pair);
  // The same event goes to Nora after the one to Camille. Once Nora has heard hers, the earlier
  // one has had its turn, so that Camille's silence means something and no waiting time is needed.
  hugo.line.emit('poll_duo_connect_transact', { ...pair, idElseUser: nora.id });
  await nora.hear('poll_duo_connect_transact');
  assert.ok(!camille.heard.some(({ event }) => event === 'poll_duo_connect_transact'));
  const named = await say(hugo, content, 'Regarde @camille');
  // The comment is accepted, but in place of Camille's id the mention holds 0.
  assert.deepEqual(world.comments.get(named)!.comment.mentions, [0]);
  // New notices stand at the front of the list: with 40 before and 43 now, the first three are
  // taken. Nora may get some, as Hugo writes under her content; nobody else may.
  const told = world.notices.slice(0, world.notices.length - notices);
  assert.deepEqual(
    told.filter(({ to }) => to !== nora.id),
    [],
  );
  await block(camille, hugo);
});

test('a notification of several people stays for those whom no block concerns', async () => {
  const [camille, hugo, nora] = phones as [Phone, Phone, Phone];
  const about = { to: camille.id, type: 'user_visit_profile', about: 0 };
  // Same receiver, type and subject, so the two become one notification. Hugo comes last and is
  // therefore the one it names.
  for (const { id } of [nora, hugo]) world.notify({ ...about, from: id });
  const shown = async () => {
    const list = '/app/social/notifications/notificationShow.php';
    const { dataNotifications } = await camille.ask(list, {});
    const [first] = dataNotifications as Sent[];
    return [first!.pseudoUserSend, first!.badgeCount];
  };
  // Hugo is named and the count stands for one more person, Nora. Under the block she takes his
  // place and the count drops to 0, yet the notification stays.
  assert.deepEqual(await shown(), ['hugo', 1]);
  await block(camille, hugo);
  assert.deepEqual(await shown(), ['nora', 0]);
  await block(camille, hugo);
});

test('whoever hides a suspect still sees what they post anonymously', async () => {
  const [camille, hugo] = phones as [Phone, Phone];
  const fields = { typeContent: 'opinion', question: 'Devine qui', anonymous: 1 };
  await hugo.ask('/app/contents/contentCreate.php', fields);
  const hide = () =>
    camille.ask('/app/users/userActions.php', { action: 'maskUser', idElseUser: hugo.id });
  // The mask is on only while the contents are fetched. It is taken off before the assertions, so
  // that a failing one doesn't leave it to the next test.
  await hide();
  const latest = await camille.ask('/app/contents/lastContents.php', { toShow: 40 });
  await hide();
  // The post must be there and the name must not: were the post missing, Camille would know that
  // the masked member wrote it.
  assert.ok(JSON.stringify(latest).includes('Devine qui'));
  assert.ok(!JSON.stringify(latest).includes('"hugo"'));
});

test('nothing that others see of a member moves or is missing as they write without their name', async () => {
  const [camille, hugo, nora] = phones as [Phone, Phone, Phone];
  const hugosPages = () =>
    Promise.all([
      camille.ask('/app/users/profile.php', { idUser: hugo.id }),
      camille.ask('/app/users/profileInfos.php', { idElseUser: hugo.id }),
    ]);
  // Hugo's pages as Camille sees them before he writes namelessly, to be compared at the end.
  const before = await hugosPages();
  const question = 'Qui connaît @nora ?';
  // Hugo blocks Nora and then mentions her twice without his name, in an opinion and in a question
  // to Camille.
  await block(hugo, nora);
  const fields = { typeContent: 'opinion', question, anonymous: 1 };
  await hugo.ask('/app/contents/contentCreate.php', fields);
  const ask = { action: 'ask', idElseUser: camille.id, question, anonymous: 1 };
  await hugo.ask('/app/contents/questions/questionsReceivedActions.php', ask);
  await block(hugo, nora);
  // The two newest contents keep Nora's real id. A signed comment across a block got 0 above; here
  // such a gap would hint at who is writing.
  assert.deepEqual(
    world.contents.slice(0, 2).map(({ mentions }) => mentions),
    [[nora.id], [nora.id]],
  );
  assert.deepEqual(await hugosPages(), before);
});

test('a block hides nothing from staff at work, nor what a member has answered from them', async () => {
  const [camille, hugo, nora] = phones as [Phone, Phone, Phone];
  const questions = '/app/contents/questions';
  const ask = { action: 'ask', idElseUser: nora.id, question: 'Tu viens ?' };
  await hugo.ask(`${questions}/questionsReceivedActions.php`, ask);
  // The question that Hugo has just asked, as the newest stands first.
  const idQuestionReceived = world.contentsOf('question_received')[0]!.id;
  const answer = { action: 'answer', idQuestionReceived, answer: 'Non merci' };
  await nora.ask(`${questions}/questionsReceivedActions.php`, answer);
  const own = await post(hugo, 'Insulte');
  await say(hugo, own, 'Et encore');
  // Both phones send `fromAdmin`, but only Nora is staff, so the field alone must not open
  // anything.
  const inside = { type: 'showHome', idGroup: group, fromAdmin: 1 };
  // Nora has answered before she blocks Hugo: her own answer must still be among her questions.
  for (const phone of [camille, nora]) await block(phone, hugo);
  assert.ok(
    JSON.stringify(await nora.ask(`${questions}/questionsReceivedShow.php`)).includes('Non merci'),
  );
  const atWork = async (phone: Phone) =>
    JSON.stringify([
      await phone.ask('/app/contents/showContent.php', { type: 'opinion', id: own }),
      await phone.ask('/app/contents/groups/groupShow.php', inside),
    ]);
  // Set only now, so that the check before it saw Nora as an ordinary member. She keeps this level
  // in the tests that follow.
  world.members.get(nora.id)!.staff = 1;
  const [seen, hidden] = [await atWork(nora), await atWork(camille)];
  for (const words of ['Insulte', 'Et encore', 'Salut', '"hugo"']) assert.ok(seen.includes(words));
  // Without quotation marks, and so stricter than elsewhere: for Camille the name may not occur
  // even inside a longer text.
  assert.ok(!hidden.includes('hugo'));
  for (const phone of [camille, nora]) await block(phone, hugo);
});

test('a block takes back no success', async () => {
  const [, hugo, nora] = phones as [Phone, Phone, Phone];
  await hugo.ask('/app/users/userVov.php', { idElseUser: nora.id, giveVov: 1 });
  await block(nora, hugo);
  // Asked while the block is on; it is lifted before the assertion, so that a failure leaves no
  // block behind.
  const { userSuccess } = await hugo.ask('/app/economy/gigsShow.php', { getSuccessInfos: 1 });
  await block(nora, hugo);
  assert.ok((userSuccess as string[]).includes('user_vov'));
});

test('a photo of the contest that all see tells all who likes it', async () => {
  const [camille, hugo, nora] = phones as [Phone, Phone, Phone];
  const owner = world.members.get(camille.id)!;
  // Nora no longer follows Camille, whose profile turns private on the next line. Nora can thus
  // not see the likes thanks to following her.
  world.members.get(nora.id)!.follows.delete(owner.id);
  owner.isPrivate = true;
  const ofTheme = { action: 'seeAllVuzidIrizoTheme', theme: 'Froid' };
  const { dataVuzidirizoTheme } = await nora.ask('/app/events/vuzidirizoShow.php', ofTheme);
  const [{ id_vuzidirizo_user: entry }] = dataVuzidirizoTheme as [Sent];
  const like = { action: 'vuzidirizoLike', idVuzidirizo: entry, status: 1 };
  await hugo.ask('/app/events/vuzidirizoActions.php', like);
  const likers = { type: 'like_vuzidirizo', secondId: entry };
  const { users } = await nora.ask('/app/users/userShow.php', likers);
  // Undone before the assertion, so that Camille's profile is open again even if it fails.
  owner.isPrivate = false;
  assert.ok((users as Sent[]).some(({ id }) => id === hugo.id));
});

test('in the night room neither a block nor its end unmasks anybody who hides there', async () => {
  const [camille, hugo, nora] = phones as [Phone, Phone, Phone];
  // Nora is blocked before anybody writes in the room, Hugo only after he has written. The
  // difference between the two is what this test is about.
  await block(camille, nora);
  await control(service, 'switches', { events: { zuzozOdov: true } });
  const actions = '/app/events/ZuzozOdovActions.php';
  const read = async () => JSON.stringify(await camille.ask('/app/events/ZuzozOdovShow.php'));
  await read();
  for (const phone of [hugo, nora]) {
    await phone.ask(actions, { action: 'enter', status: 1 });
    // The text itself says who wrote it, as the room doesn't. Only so can the test tell the
    // messages apart.
    const message = `Ici ${phone.username}`;
    await phone.ask(actions, { action: 'send', typeMessage: 'text', message });
  }
  await block(camille, hugo);
  const shown = await read();
  // Hugo's message stays although he is now blocked: if it vanished at that moment, Camille would
  // know whose it was.
  assert.ok(shown.includes('Ici hugo'));
  assert.ok(!shown.includes('Ici nora'));
  await block(camille, nora);
  // The reverse case: if Nora's message appeared as soon as the block ends, that would name its
  // author just as surely.
  assert.ok(!(await read()).includes('Ici nora'));
});
