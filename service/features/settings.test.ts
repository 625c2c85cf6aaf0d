/*
 * Checks that a member's settings change what others see of her and which notices reach them.
 * Every test starts its own service, so no setting carries over from one row of the table to the
 * next. The profile tests look, set and look again; the notice test repeats one exchange while its
 * settings add up.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Phone } from '../phone';
import { startService } from '../server';

type Sent = Record<string, unknown>;

const params = '/app/users/userParams.php';
const perks = '/app/economy/premiumLoad.php';
/**
 * Builds the path and fields that `ask` takes, ready to be spread.
 */
const preference = (value: string) => [params, { type: 'setPreference', value }] as const;

/** What Camille sets, who looks at her, and what they see of her before and after. */
const looks: [
  set: readonly [string, Sent],
  by: string,
  what: string,
  before: unknown,
  after: unknown,
][] = [
  [preference('showCity'), 'hugo', 'city', 'Lyon', null],
  [preference('showAge'), 'hugo', 'birthdateInt', '2003-04-18', null],
  [[perks, { setPremiumBadgeVisibility: 1 }], 'hugo', 'premium', 1, 0],
  [[perks, { setGhostOption: 1 }], 'hugo', 'isThere', true, false],
  // V.I.P members see ghosts.
  [[perks, { setGhostOption: 1 }], 'nora', 'isThere', true, true],
];

for (const [set, by, what, before, after] of looks) {
  test(`${by} sees ${what} of who has set ${JSON.stringify(set[1])}`, async () => {
    const service = await startService();
    const [camille, other] = [await Phone.of('camille', service), await Phone.of(by, service)];
    async function seen() {
      const profile = await other.ask('/app/users/profile.php', { idUser: camille.id });
      const isThere = (profile.userStatus as Sent).string === 'En ligne';
      // The profile has only a status text, so isThere is added to let the table name it like any
      // other field.
      return { ...profile, isThere }[what];
    }
    // Without this first look, a value that had been so all along would pass as an effect of the
    // setting. In Nora's row both are equal on purpose.
    assert.equal(await seen(), before);
    await camille.ask(...set);
    assert.equal(await seen(), after);
    await service.close();
  });
}

test('members hear of what they want to hear of, and not by whom a ghost did it', async () => {
  const service = await startService();
  // Hugo creates the polls and gets the notices; Camille is the one who votes.
  const [camille, hugo] = [await Phone.of('camille', service), await Phone.of('hugo', service)];
  /** Hugo asks something, Camille answers: what he is told, and of whom. */
  async function told() {
    const { contentCreated } = await hugo.ask('/app/contents/contentCreate.php', {
      typeContent: 'poll',
      question: 'Thé ou café ?',
      answer1: 'Thé',
      answer2: 'Café',
    });
    const [{ id }] = contentCreated as [{ id: number }];
    const vote = { action: 'vote', idPoll: id, answerChoosed: 1 };
    await camille.ask('/app/contents/polls/pollsActions.php', vote);
    const { dataNotifications } = await hugo.ask('/app/social/notifications/notificationShow.php', {
      indexAlreadyLoaded: '[]',
    });
    const notices = dataNotifications as Sent[];
    // Each round makes a new poll, and its id keeps notices of earlier rounds out. If none is
    // found, the result is undefined, which the last check expects.
    const about = notices.find((notice) => notice.isContent && notice.id_poll === id);
    return about && [about.type, about.id_user_send];
  }
  assert.deepEqual(await told(), ['poll_answer', camille.id]);
  await camille.ask(perks, { setGhostOption: 1 });
  // The notice still arrives, but under another type and with 0 in place of her id.
  assert.deepEqual(await told(), ['poll_answer_hidden', 0]);
  // The setting is called "poll_vote", while the notices it silences have types beginning with
  // "poll_answer". Camille is still a ghost here.
  await hugo.ask(params, { type: 'setNotifications', value: 'poll_vote' });
  assert.equal(await told(), undefined);
  await service.close();
});
