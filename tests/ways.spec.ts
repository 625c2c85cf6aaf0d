import type { Page } from '@playwright/test';
import { expect, risen, scrolledTo, signIn, test } from './fixtures';
import { linesOf, open } from './front';

/** Nobody is led out of the app, or left in a place without a way on. */

const poll = "Le meilleur goûter d'enfance, débat définitif";
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).last();

test('the browser’s back button closes what lies on top, and asks before a text is lost @page', async ({
  page,
}) => {
  await signIn(page, 'camille');
  // The second tap of two doesn't close what the first has opened.
  await (await scrolledTo(page, poll)).getByLabel(/reposts$/).dblclick();
  const sheet = await risen(page, 'Reposter');
  await page.waitForTimeout(300);
  await expect(sheet).toBeVisible();
  await page.goBack();
  await expect(sheet).toBeHidden();

  await tab(page, 'Mon menu').tap();
  await page.getByRole('button', { name: 'camille' }).tap();
  const pictures = page.getByRole('dialog');
  await expect(pictures).toBeVisible();
  await page.goBack();
  await expect(pictures).toBeHidden();
  await page.goBack();
  await expect(tab(page, 'Accueil')).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('button', { name: 'Créer un nouveau contenu' }).tap();
  await page.getByRole('button', { name: 'Post', exact: true }).tap();
  const text = page.getByRole('textbox').first();
  await text.fill('Presque fini');
  for (let press = 0; press < 2; press += 1) {
    await page.goBack();
    const question = page.getByRole('dialog');
    await expect(question).toBeVisible();
    await page.goBack();
    await expect(question).toBeHidden();
  }
  await expect(text).toHaveValue('Presque fini');
});

test('a page that is loaded anew shows the same screen and what was being typed @page', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  const comments = (await scrolledTo(page, poll)).getByLabel(/commentaires$/);
  await comments.tap();
  const comment = page.getByRole('textbox');
  await comment.fill('Presque fini');
  await page.reload();
  await expect(comment).toHaveValue('Presque fini');
  await page.goBack();
  await expect(tab(page, 'Accueil')).toBeVisible();

  // A new version has been put up: the code of this one is gone.
  service.isDisturbed = true;
  await tab(page, 'Mon menu').tap();
  await page.route('**/SettingsContent-*.js', (route) => route.abort(), { times: 1 });
  await page.route('/', async (route) => {
    const response = await route.fetch();
    const isAsked = route.request().isNavigationRequest();
    const body = (await response.text()).replaceAll('/index-', isAsked ? '/index-' : '/index-new-');
    await route.fulfill({ response, body });
  });
  const loaded = page.waitForEvent('load');
  await page.getByRole('button', { name: 'Paramètres' }).tap();
  await loaded;
  await expect(page.getByRole('heading', { name: 'Paramètres' })).toBeVisible();
});

test('code that is lost behind the screens leaves them alone, and is asked for again @page', async ({
  page,
  service,
}) => {
  service.isDisturbed = true;
  await page.route('**/Calls-*.js', (route) => route.abort(), { times: 1 });
  const arrived = page.waitForResponse('**/Calls-*.js');
  await signIn(page, 'camille');
  await arrived;
  await expect(page.getByRole('article').first()).toBeVisible();
});

test('a lost page leaves the others, and is asked for again at the foot of the list', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  await tab(page, 'Messages').tap();
  await tab(page, 'Accueil').tap();
  const lists = [
    ['Pour toi', '/app/contents/recommendedContents.php'],
    ['Récents', '/app/contents/lastContents.php'],
  ] as const;
  for (const [name, path] of lists) {
    await page.getByRole('tab', { name }).tap();
    await expect(page.getByRole('article').first()).toBeVisible();
    // A cut line the browser itself tries again.
    await service.fault(path, 'status', { times: 1, code: 503 });
    const again = page.getByRole('button', { name: /Réessayer/ });
    await page.mouse.move(200, 500);
    await expect(async () => {
      await page.mouse.wheel(0, 3000);
      await expect(again).toBeInViewport({ timeout: 300 });
    }).toPass();
    const last = await page.getByRole('article').last().innerText();
    await again.tap();
    await expect(again).toBeHidden();
    await expect(page.getByRole('article').last()).not.toHaveText(last);
  }
});

test('what a page lacks for want of a line comes by itself once that is back @alike', async ({
  page,
  service,
}) => {
  const lines = await linesOf(page);
  await signIn(page, 'camille');
  await lines.cut();
  await service.fault('/app/social/ranks.php', 'garble', { times: 1 });
  await open(page, 'Ranks');
  await expect(page.getByRole('button', { name: 'Réessayer' })).toBeVisible();
  await lines.mend();
  await expect(page.getByRole('article', { name: 'hugo' })).toBeVisible();
});
