import { expect, signIn, tapOnceStill, test } from './fixtures';
import { launch, meet, open, show } from './front';

test('two members send vehicles to each other, a third one watches, and who leaves has lost', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.1, company: false });
  await signIn(page, 'camille');
  const [hugo, nora] = [await member('hugo'), await member('nora')];
  await meet([page, hugo], 'VovuvorAded', (phone) =>
    phone.getByRole('button', { name: 'Piste 1' }),
  );
  await open(nora, 'VovuvorAded');
  await nora.getByRole('button', { name: 'Regarder' }).tap();
  await tapOnceStill(nora.getByRole('button', { name: 'Regarder' }).last());
  await expect(nora.getByText('Tu regardes la partie')).toBeVisible();

  await expect(page.getByText('Choisis un véhicule, touche une piste')).toBeVisible();
  const next = page.getByRole('button', { name: /^Véhicule de force/, pressed: true });
  const name = (await next.getAttribute('aria-label'))!;
  await page.getByRole('button', { name: 'Piste 2' }).tap();
  // Another one on the way may be as strong.
  for (const phone of [page, hugo, nora])
    await expect(phone.getByRole('img', { name, exact: true }).first()).toBeVisible();
  await expect(page.getByRole('button', { name, exact: true })).toHaveCount(0);

  // A moment elsewhere loses nothing.
  await show(hugo, false);
  await show(hugo, true);
  await expect(hugo.getByRole('group', { name: /^hugo, Vie/ })).toBeVisible();
  await hugo.getByRole('button', { name: 'Fermer' }).tap();
  await hugo.getByRole('button', { name: 'Quitter' }).tap();
  await expect(page.getByText('Tu as gagné !')).toBeVisible();
  await expect(nora.getByText('La partie est terminée')).toBeVisible();
  await expect(nora.getByRole('group', { name: 'camille' })).toContainText('Victoires : 1');
});

test('friends fight in an arena until one of them is left @alike', async ({ page, member }) => {
  await signIn(page, 'camille');
  const hugo = await member('hugo');
  await expect(hugo.getByRole('tab', { name: 'Jeux' })).toBeVisible();
  await open(page, 'Veva');
  await page.getByRole('button', { name: 'Jouer avec des amis' }).tap();
  await page.getByRole('button', { name: 'Inviter hugo' }).first().tap();
  await hugo.getByRole('button', { name: 'Accepter' }).tap();
  await launch(page, page.getByLabel('Arène'));
  await expect(hugo.getByLabel('Arène')).toBeVisible();

  await hugo.getByRole('button', { name: 'Fermer' }).tap();
  await hugo.getByRole('button', { name: 'Quitter' }).tap();
  await expect(page.getByText('Tu as gagné !')).toBeVisible();
  await expect(page.getByRole('group', { name: 'Moi' })).toContainText('Victoires : 1');
});
