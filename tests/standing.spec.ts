import { Phone } from '../service/phone';
import { expect, risen, signIn, test } from './fixtures';
import { open, show } from './front';

const actions = '/app/users/userActions.php';

test('whom a member blocks stays blocked: without an answer, and from a second tab', async ({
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
  const button = page.getByRole('button', { name: /^(Suivre|Demandé|Suivi) nathan.run/ }).first();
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
  await expect(button).toContainText('Suivi');
});

test('a request that was made in another tab, or refused, shows on an open profile', async ({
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
  /** As the member finds it on coming back. */
  const finds = (visible: boolean) =>
    expect(async () => {
      await show(page, false);
      await show(page, true);
      await expect(asked).toBeVisible({ visible, timeout: 1000 });
    }).toPass();

  await service.fault(follow, 'lose', { times: 1 });
  await second.getByRole('button', { name: 'Suivre en retour' }).tap();
  await expect(second.getByRole('button', { name: 'Demandé' })).toBeVisible();
  await finds(true);
  expect(await service.sent(follow)).toHaveLength(1);

  await nathan.ask(follow, { idElseUser: 101, type: -2 });
  nathan.line.close();
  await finds(false);
});
