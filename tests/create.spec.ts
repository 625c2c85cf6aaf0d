import type { Page } from '@playwright/test';
import { expect, record, signIn, test } from './fixtures';

const picture = {
  name: 'photo.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
    'base64',
  ),
};

/** Chooses what to write in the window of the create button. */
async function write(page: Page, kind: 'Sondage' | 'Post' | 'Duel photos') {
  await page.getByRole('button', { name: 'Créer un nouveau contenu' }).click();
  await page.getByRole('button', { name: kind }).click();
}

async function attach(page: Page, button: string) {
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).click();
  await (await choosing).setFiles(picture);
}

async function publish(page: Page) {
  await page.getByRole('button', { name: 'Publier' }).click();
  await expect(page.getByText("C'est publié !")).toBeVisible();
}

test('each kind of content stands in the feed once it is published', async ({ page, service }) => {
  await signIn(page, 'camille');

  await write(page, 'Sondage');
  await page.getByLabel('Pose ta question…').fill('Thé ou café, 100 % sûr ?');
  await page.getByLabel('Réponse 1').fill('Thé');
  await page.getByLabel('Réponse 2').fill('Café');
  await page.getByLabel('Réponse 3').fill("Ni l'un ni l'autre");
  await page.getByRole('button', { name: 'Illimité' }).click();
  await page.getByRole('radio', { name: '7 jours' }).click();
  await publish(page);
  await expect(page.getByText('Thé ou café, 100 % sûr ?')).toBeVisible();
  await expect(page.getByText("Ni l'un ni l'autre")).toBeVisible();

  await write(page, 'Duel photos');
  await page.getByLabel("Qu'est-ce qu'on départage ?").fill('Laquelle encadrer ?');
  await attach(page, 'Choisir la photo 1');
  await attach(page, 'Choisir la photo 2');
  await publish(page);
  await expect(page.getByText('Laquelle encadrer ?')).toBeVisible();

  await write(page, 'Post');
  await page.getByLabel('Dis ce que tu penses…').pressSequentially('Vive #cuis');
  await page.getByRole('button', { name: '#cuisine' }).click();
  await page.getByLabel('Dis ce que tu penses…').press('End');
  await page.getByLabel('Dis ce que tu penses…').pressSequentially('@hug');
  await page.getByRole('button', { name: '@hugo' }).click();
  await page.getByRole('button', { name: 'Ajouter un GIF' }).click();
  await page.getByLabel('Chercher un GIF').fill('mdr');
  await page.getByRole('button', { name: 'Mort de rire' }).click();
  await record(page, 1200);
  await publish(page);
  await expect(page.getByText('Vive #cuisine @hugo')).toBeVisible();

  const [, , post] = await service.sent('/app/contents/contentCreate.php');
  expect(post).toMatchObject({ hashtags: '{"0":"#cuisine"}', userIdentify: ' @hugo' });
});

test('a draft survives a restart and goes back into the form', async ({ page }) => {
  await signIn(page, 'camille');
  await write(page, 'Sondage');
  await page.getByLabel('Pose ta question…').fill('On part où ?');
  await page.getByLabel('Réponse 2').fill('Au soleil');
  await page.getByRole('button', { name: 'Fermer' }).click();
  await page.getByRole('button', { name: 'Enregistrer' }).click();
  await expect(page.getByText('Brouillon enregistré')).toBeVisible();

  await page.reload();
  await write(page, 'Post');
  await page.getByRole('button', { name: 'Brouillons' }).click();
  await page.getByRole('button', { name: 'On part où ?' }).click();
  await expect(page.getByLabel('Pose ta question…')).toHaveValue('On part où ?');
  await expect(page.getByLabel('Réponse 2')).toHaveValue('Au soleil');
  await expect(page.getByRole('button', { name: 'Brouillons' })).toBeHidden();
});

test('what could not be sent is still there to send again', async ({ page, service }) => {
  await signIn(page, 'camille');
  await write(page, 'Post');
  await record(page, 600);
  await service.fault('/app/contents/contentCreate.php', 'cut');
  await page.getByRole('button', { name: 'Publier' }).click();
  await expect(page.getByText("Impossible d'envoyer ceci")).toBeVisible();
  await expect(page.getByRole('button', { name: 'Écouter le vocal' })).toBeVisible();
  await service.fault('/app/contents/contentCreate.php', 'none');
  await publish(page);
});
