import type { BrowserContext, Locator, Page } from '@playwright/test';
import { test as base, expect } from '@playwright/test';
import { startService } from '../service/server';
import { samplePassword } from '../service/world/samples/members';
import { noSurprises } from './noSurprises';
import { Service } from './service';

export { expect };

interface Fixtures {
  /** Opens the app for another member, on a phone of their own. */
  member: (username: string) => Promise<Page>;
  /** What went wrong in the app; a test passes only if that is nothing. */
  complaints: Complaints;
}

interface Complaints {
  /** Errors that nothing in the app has caught. */
  uncaught: string[];
  /** What stands in the console. */
  written: string[];
}

export interface Pages {
  /** The folder of the built app. */
  pages: string;
  /** The service says no more than the real one does. */
  isPlain: boolean;
}

/** Each worker has a service of its own, and each test finds the sample world untouched. */
export const test = base.extend<Fixtures, Pages & { service: Service }>({
  pages: ['', { option: true, scope: 'worker' }],
  isPlain: [false, { option: true, scope: 'worker' }],

  service: [
    async ({ pages, isPlain }, use) => {
      const { url, close } = await startService({
        controls: true,
        compresses: false,
        dist: pages,
        isPlain,
      });
      await use(new Service(url));
      await close();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ service }, use) => use(service.url),

  complaints: [
    async ({ context, service }, use) => {
      await service.reset();
      const complaints: Complaints = { uncaught: [], written: [] };
      await prepare(context, complaints);
      await use(complaints);
      await letGo(context);
      expect(complaints.uncaught).toEqual([]);
      // Where the test disturbed the service, the app does well to say so.
      if (!service.isDisturbed) expect(complaints.written).toEqual([]);
    },
    { auto: true },
  ],

  member: async ({ browser, complaints }, use, info) => {
    const phones: BrowserContext[] = [];
    await use(async (username) => {
      // They share the machine.
      info.setTimeout(info.timeout + 90_000);
      const phone = await browser.newContext();
      phones.push(phone);
      await prepare(phone, complaints);
      return signIn(await phone.newPage(), username);
    });
    await Promise.all(phones.map(letGo));
    await Promise.all(phones.map((phone) => phone.close()));
  },
});

/** What the service tells a phone on which a member signs in. */
export async function logIn(page: Page, username: string) {
  const form = { username, password: samplePassword };
  const reply = await page.request.post('/app/auth/login.php', { form });
  const { idUser, profileImg, userPseudo, token } = await reply.json();
  return { idUser, profileImg, userPseudo, token, origin: new URL(reply.url()).origin };
}

/** Opens the app as it opens for a member who signed in before. */
export async function signIn(page: Page, username: string): Promise<Page> {
  const { idUser, profileImg, userPseudo, token, origin } = await logIn(page, username);
  const session = {
    isLogged: '1',
    idUser: String(idUser),
    userPseudo,
    userProfileImg: profileImg,
    userTokenAccount: token,
  };
  const localStorage = Object.entries(session).map(([name, value]) => ({ name, value }));
  await page.context().setStorageState({ cookies: [], origins: [{ origin, localStorage }] });
  await page.goto('/');
  return page;
}

export const cardOf = (page: Page, text: string): Locator =>
  page.getByRole('article').filter({ hasText: text }).first();

/** Rows far below aren't there yet. */
export async function scrolledTo(page: Page, text: string): Promise<Locator> {
  const card = cardOf(page, text);
  await page.mouse.move(200, 500);
  await expect(async () => {
    if (await card.isVisible()) return;
    await page.mouse.wheel(0, 300);
    await expect(card).toBeVisible({ timeout: 300 });
  }).toPass();
  await card.scrollIntoViewIfNeeded();
  return card;
}

/** Turns the wheel over a page, which glides on for a while. */
export async function scroll(page: Page, distance: number): Promise<void> {
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, distance);
  await atRest(page);
}

/** Until no card has moved for ten frames: a busy machine draws fewer of them in a second. */
export function atRest(page: Page): Promise<void> {
  return page.evaluate(async () => {
    let [places, still] = ['', 0];
    while (still < 10) {
      await new Promise(requestAnimationFrame);
      const cards = [...document.querySelectorAll('[role=article]')];
      const now = cards.map((card) => card.getBoundingClientRect().top).join();
      still = now === places ? still + 1 : 0;
      places = now;
    }
  });
}

/**
 * What a phone will say in passing while something is done on another. The page watches for it from
 * now on: it may be gone before a busy machine looks again.
 */
export function saysSoon(phone: Page, words: string | RegExp): Promise<string> {
  const sought = typeof words === 'string' ? words : words.source;
  return phone.evaluate(
    (sought) =>
      new Promise<string>((heard) => {
        const words = new RegExp(sought);
        function look(node: Node) {
          const texts = document.createTreeWalker(node, NodeFilter.SHOW_TEXT);
          for (let text: Node | null = node; text; text = texts.nextNode()) {
            // Words and what is put into them lie side by side.
            const said = text.nodeType === Node.TEXT_NODE && text.parentElement?.textContent;
            const plain = said && said.replace(/\s/g, ' ');
            if (plain && words.test(plain)) heard(plain);
          }
        }
        look(document.body);
        new MutationObserver((changes) => {
          for (const { type, target, addedNodes } of changes) {
            (type === 'childList' ? addedNodes : [target]).forEach(look);
          }
        }).observe(document.body, { subtree: true, childList: true, characterData: true });
      }),
    sought,
  );
}

/** A sheet once it stands and hears: while it still rises, a tap misses what it aims at. */
export async function risen(page: Page, title: string): Promise<Locator> {
  const sheet = page.getByRole('dialog', { name: title });
  await expect(sheet.locator('..')).toHaveCSS('opacity', '1');
  // It hears a moment after it stands, and a touch beside it isn't tried again.
  await sheet.tap({ trial: true });
  return sheet;
}

/** Taps what comes in by itself, or moves with what does. */
export async function tapOnceStill(what: Locator): Promise<void> {
  await standing(what);
  await what.tap();
}

/** A busy machine may draw the first frames of a motion alike: then what moves seems to stand, and a finger falls beside it. */
async function standing(what: Locator): Promise<void> {
  await what.evaluate(async (element) => {
    let [place, still] = ['', 0];
    while (still < 10) {
      await new Promise(requestAnimationFrame);
      const { x, y, width } = element.getBoundingClientRect();
      const now = [x, y, width].join();
      still = now === place ? still + 1 : 0;
      place = now;
    }
  });
}

/** Holds a finger on something until the sheet that this opens stands. */
export async function hold(what: Locator, title: string): Promise<Locator> {
  const page = what.page();
  await standing(what);
  await what.hover();
  await page.mouse.down();
  const sheet = await risen(page, title);
  await page.mouse.up();
  return sheet;
}

/** A finger that goes from one place to another. */
export async function swipe(page: Page, from: [number, number], to: [number, number]) {
  const fingers = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: object[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints: touchPoints as never });
  await send('touchStart', [{ x: from[0], y: from[1] }]);
  for (let step = 1; step <= 8; step += 1) {
    const [x, y] = [0, 1].map((axis) => from[axis]! + ((to[axis]! - from[axis]!) * step) / 8);
    await send('touchMove', [{ x, y }]);
  }
  await send('touchEnd', []);
}

/** Holds the microphone button for a while. */
export async function record(page: Page, milliseconds: number) {
  await page.getByRole('button', { name: 'Enregistrer un vocal' }).hover();
  await page.mouse.down();
  await expect(page.getByRole('timer', { name: 'Enregistrement en cours' })).toBeVisible();
  await page.waitForTimeout(milliseconds);
  await page.mouse.up();
  await expect(page.getByRole('button', { name: 'Supprimer le vocal' })).toBeVisible();
}

/** A request that a journey still holds at its end has nobody left to answer it. */
async function letGo(phone: BrowserContext): Promise<void> {
  const pages = phone.pages().map((page) => page.unrouteAll({ behavior: 'ignoreErrors' }));
  await Promise.all(pages);
}

/** Journeys tap faster than members do: for the page, none of their taps is the second of two. */
function unhurried(): void {
  const { get } = Object.getOwnPropertyDescriptor(Event.prototype, 'timeStamp')!;
  let later = 0;
  Object.defineProperty(Event.prototype, 'timeStamp', {
    get(this: Event) {
      return get!.call(this) + later;
    },
  });
  addEventListener('pointerdown', () => (later += 300), true);
}

/** Without a graphics card the blur behind sheets costs a tenth of the time, and no journey looks at it. */
function unblurred(): void {
  const sheet = new CSSStyleSheet();
  sheet.replaceSync('* { backdrop-filter: none !important }');
  document.adoptedStyleSheets.push(sheet);
}

/** The light theme at any hour, no surprises, and an ear for errors. */
async function prepare(phone: BrowserContext, { uncaught, written }: Complaints): Promise<void> {
  await phone.addInitScript(() => {
    // A page that stands apart inside another has no storage.
    if (origin !== 'null') localStorage.theme ??= 'white';
  });
  await phone.addInitScript(noSurprises);
  await phone.addInitScript(unhurried);
  await phone.addInitScript(unblurred);
  phone.on('weberror', (error) => uncaught.push(error.error().stack ?? String(error.error())));
  phone.on('console', (message) => {
    // The service's library may still write on a line that the app has just closed, and a page that was loaded
    // anew may buzz before anybody has touched it: only the browser minds.
    const isHarmless = /Data frame received after close|Blocked call to navigator.vibrate/;
    if (message.type() !== 'error' || isHarmless.test(message.text())) return;
    written.push(`${message.text()} ${message.location().url}`);
  });
}

/**
 * Two taps in the same place, as quickly as a thumb gives them, whatever lies there by then. The page
 * counts the time between them: a busy machine would make it too long.
 */
export async function doubleTap(what: Locator): Promise<void> {
  await standing(what);
  await what.evaluate(async (element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const [clientX, clientY] = [x + width / 2, y + height / 2];
    const place = { clientX, clientY, bubbles: true, cancelable: true };
    const start = new Event('').timeStamp + 300;
    function tap(after: number) {
      const touched = document.elementFromPoint(clientX, clientY)!;
      for (const type of ['pointerdown', 'pointerup', 'click']) {
        const event = new PointerEvent(type, { ...place, detail: 1 });
        Object.defineProperty(event, 'timeStamp', { value: start + after });
        touched.dispatchEvent(event);
      }
    }
    tap(0);
    await new Promise((later) => setTimeout(later, 120));
    tap(120);
  });
}
