import { expect, signIn, test } from './fixtures';
import { show } from './front';

test('five tabs, in the member’s language and theme', async ({ page, service }) => {
  await signIn(page, 'camille');
  const tabs = ['Accueil', 'Recherche', 'Messages', 'Jeux', 'Mon menu'];
  for (const name of tabs) {
    const tab = page.getByRole('tab', { name });
    await tab.tap();
    await expect(tab, name).toHaveAttribute('aria-selected', 'true');
  }
  await service.change('camille', { lang: 'EN' });
  for (const [theme, ground] of [
    ['white', 'rgb(255, 255, 255)'],
    ['black', 'rgb(20, 24, 29)'],
    ['colored', 'rgb(14, 0, 20)'],
  ] as const) {
    await page.evaluate((chosen) => (localStorage.theme = chosen), theme);
    await page.reload();
    await expect(page.getByRole('tab', { name: 'My menu' })).toBeVisible();
    await expect(page.locator('body'), theme).toHaveCSS('background-color', ground);
  }
});

test('the connection rests in the background, and is there again at the return', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  await page.getByRole('tab', { name: 'Récents' }).tap();
  await expect(page.getByRole('article').first()).toBeVisible();
  const news = page.getByRole('button', { name: /Nouveaux contenus/ });

  await show(page, false);
  await service.emit('receivedNewContent', {});
  await page.waitForTimeout(500);
  await show(page, true);
  await expect(news).toBeHidden();
  await expect(async () => {
    await service.emit('receivedNewContent', {});
    await expect(news).toBeVisible({ timeout: 300 });
  }).toPass();
});
