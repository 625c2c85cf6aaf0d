import { expect, test } from './fixtures';

test('a visitor joins, is welcomed, and finds the way back in', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Inscris-toi ici').tap();
  await page.getByLabel('Pseudo', { exact: true }).fill('camille');
  await page.getByLabel('Adresse mail').fill('zoe@exemple.fr');
  await page.getByLabel('Mot de passe', { exact: true }).last().fill('chocolat-9');
  const join = page.getByRole('button', { name: "Rejoindre Rozider et j'accepte" });
  await join.tap();
  await expect(page.getByText('Ce pseudo est déjà pris')).toBeVisible();
  await page.getByLabel('Pseudo', { exact: true }).fill('zoe.b');
  await join.tap();

  await page.getByRole('button', { name: "C'est parti !" }).tap();
  const pages = [
    ["Tu es d'où", 'Ignorer'],
    ['Genre', 'Ignorer'],
    ["C'est quand, ton anniversaire", 'Suivant'],
    ['Ta plus belle photo', 'Ignorer'],
    ['Des gens à découvrir', 'Suivant'],
    ['Tu aimes quoi', 'Suivant'],
  ] as const;
  for (const [title, on] of pages) {
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    if (title.includes('anniversaire')) await page.getByLabel('JJ-MM-AAAA').fill('14072001');
    await page.getByText(on).tap();
  }
  await page.getByRole('button', { name: "C'est parti !" }).tap();
  await expect(page.getByRole('article').first()).toBeVisible();

  // On another phone, or after signing out: nothing of them is left here.
  await page.context().setStorageState({ cookies: [], origins: [] });
  await page.goto('/');
  await page.getByLabel('Pseudo ou email').fill('zoe.b');
  await page.getByLabel('Mot de passe', { exact: true }).fill('chocolat');
  await page.getByRole('button', { name: 'Connexion' }).tap();
  await expect(page.getByRole('article')).toHaveCount(0);
  await page.getByLabel('Mot de passe', { exact: true }).fill('chocolat-9');
  await page.getByRole('button', { name: 'Connexion' }).tap();
  await expect(page.getByRole('article').first()).toBeVisible();
});
