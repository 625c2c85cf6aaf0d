import type { Page } from '@playwright/test';
import { expect, risen, scroll, signIn, test } from './fixtures';
import { show } from './front';

test('five tabs that keep their place, in the member’s language and theme', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  await expect(page.getByRole('article').first()).toBeVisible();
  const top = await cardInSight(page);
  await scroll(page, 1500);
  const place = await cardInSight(page);
  expect([undefined, top]).not.toContain(place);
  const tabs = ['Recherche', 'Messages', 'Jeux', 'Mon menu', 'Accueil'];
  for (const name of tabs) {
    // The bar stands below everything; a screen may have tabs of its own.
    const tab = page.getByRole('tab', { name }).last();
    await tab.tap();
    await expect(tab, name).toHaveAttribute('aria-selected', 'true');
  }
  await expect.poll(() => cardInSight(page)).toBe(place);

  // The tip of some days lets one try the themes.
  await page.route('**/lastContents.php', async (route) => {
    const response = await route.fetch();
    const reply = await response.json();
    await route.fulfill({ json: { ...reply, tricks: { ...reply.tricks, trickID: 17 } } });
  });
  await page.getByRole('tab', { name: 'Récents' }).tap();
  const ground = (color: string) =>
    expect(page.locator('body')).toHaveCSS('background-color', color);
  for (const [theme, color] of [
    ['Thème sombre', 'rgb(20, 24, 29)'],
    ['Thème clair', 'rgb(255, 255, 255)'],
    ['Thème violet', 'rgb(14, 0, 20)'],
  ] as const) {
    await page.getByRole('button', { name: theme }).tap();
    await ground(color);
  }

  await service.change('camille', { lang: 'EN', country: 'GB' });
  await page.reload();
  await expect(page.getByRole('tab', { name: 'My menu' })).toBeVisible();
  await ground('rgb(14, 0, 20)');
  const languages = 'Language of the posts to show';
  await page.getByRole('button', { name: languages }).tap();
  await (await risen(page, languages)).getByText('All languages').tap();
  await expect(page.getByText('Change saved')).toBeVisible();
});

test.describe('on an English phone', () => {
  test.use({ locale: 'en-GB' });

  test('another language is there at once', async ({ page }) => {
    await page.goto('/');
    await page.getByText('Register here').tap();
    await page.getByText('🇬🇧 English').tap();
    const sheet = await risen(page, 'Choose your language');
    await sheet.getByText('Français').tap();
    await expect(sheet).toBeHidden();
    await expect(page.getByRole('button', { name: 'Rejoindre Rozider' })).toBeVisible();
  });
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

test('a row that breaks leaves a line in its place, and the others go on', async ({
  page,
  complaints,
}) => {
  await page.addInitScript(() => {
    const { matchAll } = String.prototype;
    String.prototype.matchAll = function (pattern) {
      if (/#musique|casse/.test(String(this))) throw new Error('This row breaks');
      return matchAll.call(this, pattern);
    };
  });
  const line = page.getByText("Impossible d'afficher ceci...").filter({ visible: true });
  await signIn(page, 'camille');
  await expect(page.getByRole('article').first()).toBeVisible();
  await expect(async () => {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 300);
    await expect(line).toBeInViewport({ timeout: 300 });
  }).toPass();
  await scroll(page, 1500);
  await expect(page.getByRole('article').first()).toBeVisible();

  await page.getByRole('tab', { name: 'Messages' }).last().tap();
  await page.getByRole('tabpanel').first().getByRole('article').getByText('Hugo').first().tap();
  const words = page.getByLabel('Ton message…');
  for (const text of ['Ceci casse.fr', 'Et ceci tient']) {
    await words.fill(text);
    await page.getByRole('button', { name: 'Envoyer' }).tap();
  }
  await expect(page.getByText('Et ceci tient')).toBeVisible();
  await expect(line).toHaveCount(1);

  // Each is reported.
  const reported = complaints.written.splice(0);
  expect(reported.length).toBeGreaterThan(1);
  expect(reported.filter((complaint) => !complaint.includes('This row breaks'))).toEqual([]);
});

test('an invitation that nothing shows yet closes no sheet @alike', async ({ page }) => {
  const news = '**/app/mainInfos.php';
  await page.route(news, async (route) => {
    const reply = await (await route.fetch()).json();
    const pendingInvitations = [{ idUser: 102, game: 'uno', pseudo: 'hugo' }];
    await route.fulfill({ json: { ...reply, pendingInvitations } });
  });
  const answer = page.waitForResponse(news);
  await signIn(page, 'camille');
  await answer;
  await page.getByRole('tab', { name: 'Messages' }).last().tap();
  await page.getByRole('button', { name: 'Qui peut m’écrire' }).tap();
  const sheet = await risen(page, 'Confidentialité des messages');
  await page.waitForTimeout(600);
  await expect(sheet).toBeVisible();
});

/** What the card in the middle of the screen says, but for its age. */
function cardInSight(page: Page) {
  return page.evaluate(() => {
    const card = document.elementFromPoint(195, 450)?.closest('[role=article]');
    return card?.textContent.replace(/\d+ min/, '').slice(0, 60);
  });
}
