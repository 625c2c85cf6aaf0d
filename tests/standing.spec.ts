import { Phone } from '../service/phone';
import { expect, risen, signIn, swipe, test } from './fixtures';
import { open, show } from './front';

const actions = '/app/users/userActions.php';

test('whom a member blocks stays blocked: without an answer, and from a second tab @alike', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  const second = await page.context().newPage();
  await second.goto('/');
  const hugo = { idUser: '102', pseudoUser: 'hugo' };
  await open(page, 'ProfileInfos', hugo);
  await open(second, 'ProfileInfos', hugo);

  await service.fault(actions, 'lose', { times: 1 });
  // Both ask first: within half a minute a tab hears what another has done.
  for (const tab of [page, second]) {
    await tab.getByRole('button', { name: 'Bloquer', exact: true }).tap();
  }
  for (const tab of [page, second]) {
    await (await risen(tab, 'Bloquer hugo')).getByText('Bloquer', { exact: true }).tap();
    await expect(tab.getByText('Tu as bloqué hugo')).toBeVisible();
    await expect(tab.getByRole('button', { name: 'Débloquer' })).toBeVisible();
  }
  await expect.poll(() => service.sent(actions)).toHaveLength(1);
});

test('who was asked shows so everywhere, and as followed once they have accepted', async ({
  page,
  service,
}) => {
  const follow = '/app/users/userFollow.php';
  const nathan = await Phone.of('nathan.run', service);
  await nathan.ask(follow, { idElseUser: 101, type: 1 });

  // The notification doesn't tell that the account is private.
  await signIn(page, 'camille');
  await page.getByRole('button', { name: 'Notifications' }).tap();
  const button = page.getByRole('button', { name: /^(Suivre|Demandé|Abonné) nathan.run/ }).first();
  await button.tap();
  await expect(button).toContainText('Demandé');
  // To be followed is no visit, of which its owner would be told.
  const visited = (await service.sent('/app/users/profile.php')).map(({ idUser }) => idUser);
  expect(visited).not.toContain(String(nathan.id));
  await page.getByRole('button', { name: 'nathan.run', exact: true }).first().tap();
  await expect(page.getByRole('button', { name: 'Demandé' })).toBeVisible();
  await page.getByRole('button', { name: 'Retour' }).tap();

  await nathan.ask(follow, { idElseUser: 101, type: 2 });
  nathan.line.close();
  await page.getByRole('button', { name: 'Retour' }).tap();
  await page.getByRole('button', { name: 'Notifications' }).tap();
  await expect(button).toContainText('Abonné');
});

test('a request that was made in another tab, refused or accepted shows on an open profile @alike', async ({
  page,
  service,
}) => {
  const follow = '/app/users/userFollow.php';
  const nathan = await Phone.of('nathan.run', service);
  await signIn(page, 'camille');
  const second = await page.context().newPage();
  await second.goto('/');
  for (const tab of [page, second]) await open(tab, 'Profile', { id: String(nathan.id) });
  const asked = page.getByRole('button', { name: 'Demandé' });
  /** To look again is another visit, of which nathan is told: only who wants to does. */
  const finds = (visible: boolean) =>
    expect(async () => {
      await swipe(page, [195, 250], [195, 600]);
      await expect(asked).toBeVisible({ visible, timeout: 1000 });
    }).toPass();

  await second.getByRole('button', { name: 'Suivre en retour' }).tap();
  await expect(second.getByRole('button', { name: 'Demandé' })).toBeVisible();
  await finds(true);

  await nathan.ask(follow, { idElseUser: 101, type: -2 });
  await finds(false);
  await second.close();

  // It shows as asked at once; only what has arrived can be accepted.
  const arrived = page.waitForResponse(`**${follow}`);
  await page.getByRole('button', { name: 'Suivre en retour' }).tap();
  await expect(asked).toBeVisible();
  await arrived;
  await show(page, false);
  const visits = async () => {
    const loaded = await service.sent('/app/users/profile.php');
    return loaded.filter(({ idUser }) => idUser === String(nathan.id)).length;
  };
  const before = await visits();
  await nathan.ask(follow, { idElseUser: 101, type: 2 });
  nathan.line.close();
  await show(page, true);
  await expect(page.getByRole('button', { name: 'Abonné', exact: true })).toBeVisible();
  expect(await visits()).toBe(before + 1);
});
