import type { Page } from '@playwright/test';
import { expect, signIn, test } from './fixtures';

const poll = "Le meilleur goûter d'enfance, débat définitif";
const ownPoll = 'Tu rends un vocal de 4 minutes';

test('a member keeps a poll, hides its author and deletes a poll of their own', async ({
  page,
}) => {
  await signIn(page, 'camille');
  await openOptions(page, poll);
  await page.getByText('Ajouter aux favoris').tap();
  await expect(page.getByText('Ajouté à tes favoris')).toBeVisible();

  await openOptions(page, poll);
  await expect(page.getByText('Retirer des favoris')).toBeVisible();
  await page.getByText('Masquer les contenus de ilyes.bnz_93').tap();
  await page.getByRole('button', { name: 'Masquer ses contenus' }).tap();
  await expect(page.getByText(poll)).toBeHidden();

  await openOptions(page, ownPoll);
  await page.getByText('Supprimer').tap();
  await page.getByRole('button', { name: 'Supprimer' }).tap();
  await expect(page.getByText('Ce sondage a bien été supprimé')).toBeVisible();
  await expect(page.getByText(ownPoll)).toBeHidden();
});

test('a sheet stays while its request runs and when it is refused, then closes once', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  await openOptions(page, ownPoll);
  await page.getByText('Modifier la confidentialité').tap();
  const sheet = page.getByRole('dialog', { name: 'Confidentialité' });
  const closeHere = () => page.touchscreen.tap(195, 60);

  await service.fault('/app/contents/contentActions.php', 'refuse', { times: 1, ms: 1000 });
  await sheet.getByRole('radio', { name: 'Privé' }).tap();
  await expect(sheet.getByRole('progressbar')).toBeVisible();
  await closeHere();
  await expect(page.getByText('Refusé pour voir')).toBeVisible();
  await expect(sheet).toBeVisible();

  await sheet.getByRole('radio', { name: 'Privé' }).tap();
  await expect(sheet).toBeHidden();
  await expect(page.getByText(ownPoll)).toBeVisible();
  await openOptions(page, ownPoll);
  await closeHere();
  await expect(page.getByText('Modifier la confidentialité')).toBeHidden();
});

/** A card tells what can be done with it when it is held. */
async function openOptions(page: Page, text: string): Promise<void> {
  await page.getByText(text).click({ delay: 400 });
}
