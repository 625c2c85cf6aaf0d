import type { Page } from '@playwright/test';
import { expect, risen, signIn, test } from './fixtures';

const poll = 'Pour réviser, vous êtes plutôt';

test('a comment is written, answered, edited and deleted, and both members see it', async ({
  page,
  member,
}) => {
  await signIn(page, 'camille');
  await page.getByText(poll).tap();
  await write(page, 'Commente ce contenu...', 'Avec @hugo, en musique 🎧 100 %');
  const comment = page.getByRole('article').filter({ hasText: 'en musique' });
  await expect(comment).toBeInViewport();
  await expect(page.getByText('43', { exact: true }).last()).toBeVisible();

  const hugo = await member('hugo');
  await hugo.getByText(poll).tap();
  const seen = hugo.getByRole('article').filter({ hasText: 'Avec @hugo, en musique 🎧 100 %' });
  await seen.getByRole('button', { name: 'Réagir' }).tap();
  await (await risen(hugo, 'Réagir')).getByRole('button', { name: 'Réagir 😂' }).tap();
  await expect(seen.getByRole('button', { name: 'Retirer ma réaction' })).toContainText('😂');
  await seen.getByText('Répondre').tap();
  await write(hugo, 'Répondre à camille...', 'Toujours');
  await hugo.getByRole('button', { name: 'Retour' }).tap();
  await expect(seen.getByRole('button', { name: '1 réponses' })).toBeVisible();

  await page.getByRole('button', { name: 'Retour' }).tap();
  await page.getByText(poll).tap();
  await expect(comment).toContainText('😂');
  await hold(comment.getByText('en musique'));
  await (await risen(page, 'Commentaire')).getByRole('button', { name: 'Modifier' }).tap();
  const sheet = await risen(page, 'Modifier le commentaire');
  await sheet.getByRole('textbox').fill('Avec @hugo, en musique douce');
  await sheet.getByRole('button', { name: 'Modifier' }).tap();
  await comment.getByText('Modifié 1 fois').tap();
  await expect(await risen(page, 'Historique du commentaire')).toContainText('100 %');
  await page.touchscreen.tap(200, 60);

  await hold(comment.getByText('en musique'));
  await (await risen(page, 'Commentaire')).getByRole('button', { name: 'Supprimer' }).tap();
  const question = await risen(page, 'Supprimer le commentaire');
  await question.getByRole('button', { name: 'Supprimer' }).tap();
  await expect(comment).toBeHidden();
  await expect(page.getByText('42', { exact: true }).last()).toBeVisible();
});

test('what could not be sent stays in the bar', async ({ page, service }) => {
  await signIn(page, 'camille');
  await page.getByText(poll).tap();
  await service.fault('/app/contents/comments/contentCommentAdd.php', 'refuse', { times: 1 });
  await write(page, 'Commente ce contenu...', 'Deux fois plutôt qu’une');
  const field = page.getByLabel('Commente ce contenu...');
  await expect(field).toHaveValue('Deux fois plutôt qu’une');
  await page.getByRole('button', { name: 'Envoyer' }).tap();
  await expect(page.getByRole('article').filter({ hasText: 'Deux fois' })).toHaveCount(1);
  await expect(field).toHaveValue('');
});

async function write(page: Page, label: string, text: string) {
  await page.getByLabel(label).fill(text);
  await page.getByRole('button', { name: 'Envoyer' }).tap();
}

async function hold(target: ReturnType<Page['getByText']>) {
  await target.click({ delay: 400 });
}
