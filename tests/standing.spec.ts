import { expect, risen, signIn, test } from './fixtures';
import { open } from './front';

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
  for (const tab of [page, second]) {
    await tab.getByRole('button', { name: 'Bloquer', exact: true }).tap();
    await (await risen(tab, 'Bloquer hugo')).getByText('Bloquer', { exact: true }).tap();
    await expect(tab.getByText('Tu as bloqué hugo')).toBeVisible();
    await expect(tab.getByRole('button', { name: 'Débloquer' })).toBeVisible();
  }
  expect(await service.sent(actions)).toHaveLength(1);
});

test('who was asked shows so everywhere, and as followed once they have accepted', async ({
  page,
  member,
}) => {
  await signIn(page, 'camille');
  const nathan = await member('nathan.run');
  const { idUser } = await nathan.evaluate(() => ({ ...localStorage }));
  await open(nathan, 'Profile', { id: '101' });
  await nathan.getByRole('button', { name: 'Abonné', exact: true }).tap();
  await nathan.getByRole('button', { name: /^Suivre/ }).tap();
  await expect(nathan.getByRole('button', { name: 'Abonné', exact: true })).toBeVisible();

  // The notification doesn't tell that the account is private.
  await page.reload();
  await page.getByRole('button', { name: 'Notifications' }).tap();
  const follow = page.getByRole('button', { name: 'Suivre nathan.run' }).first();
  await follow.tap();
  await expect(follow).toContainText('Demandé');
  await open(page, 'Profile', { id: idUser });
  await expect(page.getByRole('button', { name: 'Demandé' })).toBeVisible();
  await page.getByRole('button', { name: 'Retour' }).tap();

  await nathan.reload();
  await nathan.getByRole('button', { name: 'Notifications' }).tap();
  await nathan.getByRole('button', { name: 'Accepter camille' }).tap();
  await expect(nathan.getByText('Demande de camille acceptée')).toBeVisible();
  await page.getByRole('button', { name: 'Retour' }).tap();
  await page.getByRole('button', { name: 'Notifications' }).tap();
  await expect(follow).toContainText('Suivi');
});
