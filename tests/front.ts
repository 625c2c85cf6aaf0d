import type { Locator, Page, Route, WebSocketRoute } from '@playwright/test';
import { expect } from '@playwright/test';
import { samplePassword } from '../service/world/samples/members';

/** As when the member turns to another app, and back. */
export async function show(page: Page, front: boolean) {
  await page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => state });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    front ? 'visible' : 'hidden',
  );
}

/** As the phone hands a push notification to the app. */
export async function arrive(page: Page, how: 'receivePush' | 'openPush', data: object) {
  await page.waitForFunction((name) => globalThis.__rozider?.[name], how);
  await page.evaluate(
    ([name, data]) => (globalThis.__rozider![name] as (data: object) => void)(data),
    [how, data] as const,
  );
}

/** What the service answers at `address` waits for `answer`: it speaks of how things stood as it was asked. */
export async function answersLate(page: Page, address: string, times?: number) {
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  const hold = async (route: Route) => {
    const response = await route.fetch();
    await late;
    await route.fulfill({ response });
  };
  await page.route(address, hold, { times });
  return answer;
}

/**
 * From now on the clocks of these phones go at a third of their pace: a busy machine takes longer to load
 * a page anew than a member may be away.
 */
export async function takeTime(phones: Page[]) {
  const slow = (from: number) => {
    const [time, passed] = [Date.now, performance.now.bind(performance)];
    const start = Math.max(0, from - performance.timeOrigin);
    Date.now = () => from + (time() - from) / 3;
    performance.now = () => start + (passed() - start) / 3;
  };
  const from = Date.now();
  for (const phone of phones) {
    await phone.addInitScript(slow, from);
    await phone.evaluate(slow, from);
  }
}

/** The real-time lines of a phone, from before it opens the app: `cut` breaks them, `mend` lets them come back. */
export async function linesOf(page: Page) {
  const [open, waiting]: WebSocketRoute[][] = [[], []];
  let isCut = false;
  await page.routeWebSocket(/socket\.io/, (line) => {
    if (isCut) return void waiting!.push(line);
    // Only a line that stands can be cut: what was on its way by then is cut as it arrives.
    line.connectToServer().onMessage((message) => {
      const stands = String(message).startsWith('40');
      if (stands && isCut) return void line.close();
      line.send(message);
      if (stands) open!.push(line);
    });
  });
  return {
    async cut() {
      await expect.poll(() => open!.length).toBeGreaterThan(0);
      isCut = true;
      for (const line of open!.splice(0)) await line.close();
    },
    async mend() {
      await expect.poll(() => waiting!.length).toBeGreaterThan(0);
      isCut = false;
      for (const line of waiting!.splice(0)) line.connectToServer();
    },
  };
}

/** Signs in on a phone that nobody is signed in on. */
export async function signInByHand(page: Page, username: string): Promise<void> {
  await page.getByLabel('Pseudo ou email').fill(username);
  await page.getByLabel('Mot de passe', { exact: true }).fill(samplePassword);
  await page.getByRole('button', { name: 'Connexion' }).tap();
  await expect(page.getByRole('tab', { name: 'Mon menu' })).toBeVisible();
}

/** Opens a screen as the menus, profiles and notifications that lead to it do. */
export async function open(page: Page, name: string, params?: object): Promise<void> {
  await expect(page.getByRole('tab', { name: 'Mon menu' })).toBeVisible();
  await openOver(page, name, params);
}

/** The same from a screen that lies over the tabs. */
export async function openOver(page: Page, name: string, params?: object): Promise<void> {
  await page.evaluate(
    ([name, params]) =>
      (__rozider!.pushScreen as (name: string, params?: object) => void)(name, params),
    [name, params] as const,
  );
}

/** Opens a game on all phones and lets them find each other; `table` is there once they play. */
export async function meet(phones: Page[], game: string, table: (phone: Page) => Locator) {
  await Promise.all(phones.map((phone) => open(phone, game)));
  const find = phones.map((phone) => phone.getByRole('button', { name: 'Trouver une partie' }));
  await Promise.all(find.map((button) => button.waitFor()));
  await Promise.all(find.map((button) => button.tap()));
  await Promise.all(phones.map((phone) => table(phone).waitFor({ timeout: 40_000 })));
}

/**
 * The host of a lobby begins with those who came. Who is slow to answer that they are there is
 * missing, and comes back: then the host tries again.
 */
export async function launch(host: Page, begun: Locator): Promise<void> {
  const button = host.getByRole('button', { name: /^Lancer la partie/ });
  await button.waitFor();
  await expect(async () => {
    if (await button.isVisible()) await button.tap({ timeout: 10_000 });
    await expect(begun).toBeVisible({ timeout: 5000 });
  }).toPass({ timeout: 60_000 });
}

/** Answers whatever is asked, up to the ranking: the service doesn't wait for who is slow. */
export async function playOn(phone: Page): Promise<void> {
  const end = phone.getByText('Classement final');
  const answer = phone.locator('[aria-pressed=false]:not([inert] *)').first();
  while (!(await end.isVisible())) await answer.tap({ timeout: 500 }).catch(() => {});
}
