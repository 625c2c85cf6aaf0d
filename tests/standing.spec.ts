import { Phone } from '../service/phone';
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
  const button = page.getByRole('button', { name: 'Suivre nathan.run' }).first();
  await button.tap();
  await expect(button).toContainText('Demandé');
  await page.getByRole('button', { name: 'nathan.run', exact: true }).first().tap();
  await expect(page.getByRole('button', { name: 'Demandé' })).toBeVisible();
  await page.getByRole('button', { name: 'Retour' }).tap();

  await nathan.ask(follow, { idElseUser: 101, type: 2 });
  nathan.line.close();
  await page.getByRole('button', { name: 'Retour' }).tap();
  await page.getByRole('button', { name: 'Notifications' }).tap();
  await expect(button).toContainText('Suivi');
});
