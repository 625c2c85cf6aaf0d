import type { Page } from '@playwright/test';
import { expect, signIn, test } from './fixtures';
import { show } from './front';

test('five tabs that keep their place, in the member’s language and theme', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  await expect(page.getByRole('article').first()).toBeVisible();
  const top = await cardInSight(page);
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 1500);
  await page.waitForTimeout(500);
  const place = await cardInSight(page);
  expect([undefined, top]).not.toContain(place);
  const tabs = ['Recherche', 'Messages', 'Jeux', 'Mon menu', 'Accueil'];
  for (const name of tabs) {
    const tab = page.getByRole('tab', { name });
    await tab.tap();
    await expect(tab, name).toHaveAttribute('aria-selected', 'true');
  }
  await expect.poll(() => cardInSight(page)).toBe(place);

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

/** What the card in the middle of the screen says, but for its age. */
function cardInSight(page: Page) {
  return page.evaluate(() => {
    const card = document.elementFromPoint(195, 450)?.closest('[role=article]');
    return card?.textContent.replace(/\d+ min/, '').slice(0, 60);
  });
}
