import { longFrames } from './longFrames.mjs';

const written = 2000;
const first = 'The very first one';
const last = 'The very last one';
const path = '/app/social/messages/';

/** A long conversation: opened from what the device keeps, read to its beginning, and written in. */
export async function talking(app, { runs, open, slowed, costOfSwipes, judged, median }) {
  await write(app);
  const opening = [];
  const typing = [];
  const sending = [];
  for (let run = 0; run < runs; run += 1) {
    const { page, close } = await open();
    await openConversation(page);
    // Leaving it, the app keeps what it shows.
    await page.getByRole('button', { name: 'Retour' }).tap();
    await page.reload();
    await holdBack(app);
    opening.push(await openConversation(page));
    await slowed(page);
    typing.push(await type(page));
    sending.push(await send(page, `Run ${run}`));
    await close();
  }
  // What else the machine does meanwhile hits another letter each time.
  const letters = typing[0].map((_, place) => median(typing.map((times) => times[place])));
  const longest = Math.round(Math.max(...letters));
  const { frames, elements } = await readBack(await open(), { slowed, costOfSwipes });
  const slow = longFrames(frames);
  return [
    {
      figure: 'conversation until its last message',
      measured: `${Math.round(median(opening))} ms`,
      ...judged(median(opening), 250),
    },
    {
      figure: 'frames over 50 ms in a conversation',
      measured: slow,
      yardstick: frames.length,
      ...judged(slow / frames.length, 0.01),
    },
    {
      figure: `elements ${written} messages back`,
      measured: elements.last,
      yardstick: elements.first,
      ...judged(elements.last / elements.first, 1.3),
    },
    {
      figure: 'longest frame of a letter',
      measured: `${longest} ms`,
      ...judged(longest, 50),
    },
    {
      figure: 'frames until an own message',
      measured: median(sending),
      ...judged(Math.max(...sending), 1),
    },
  ];
}

async function write(app) {
  const { Phone } = (await import('../../service/phone.ts')).default;
  const [camille, hugo] = await Promise.all(['camille', 'hugo'].map((name) => Phone.of(name, app)));
  const say = (from, to, message) =>
    from.ask(`${path}MessageSend.php`, { type: 'text', idElseUser: to.id, message, tempID: 1 });
  await say(hugo, camille, first);
  for (let place = 2; place < written; place += 1) {
    const [from, to] = place % 3 ? [hugo, camille] : [camille, hugo];
    await say(from, to, `Message ${place}. `.repeat(1 + (place % 7)));
  }
  await say(hugo, camille, last);
  for (const phone of [camille, hugo]) phone.line.close();
}

/** The next answer of the service comes too late to be what is measured. */
async function holdBack({ url }) {
  await fetch(`${url}/test/fault`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      path: `${path}showConversation.php`,
      kind: 'delay',
      ms: 3000,
      times: 1,
    }),
  });
}

/** From the tap on its row until the last message has been painted, in milliseconds. */
async function openConversation(page) {
  await page.getByRole('tab', { name: 'Messages' }).last().tap();
  const row = page.getByRole('article', { name: 'hugo' }).first();
  await row.waitFor();
  // The code of its screen comes ahead of it.
  await page.waitForTimeout(2500);
  await page.evaluate((words) => {
    window.opened = undefined;
    const watch = () => {
      const isThere = [...document.querySelectorAll('[role=article]')].some(
        (element) => element.textContent === words,
      );
      if (!isThere) return requestAnimationFrame(watch);
      requestAnimationFrame(() => (window.opened = performance.now() - window.tapped));
    };
    const start = () => {
      window.tapped = performance.now();
      watch();
    };
    window.addEventListener('click', start, { capture: true, once: true });
  }, last);
  await row.tap();
  await page.waitForFunction(() => window.opened);
  return page.evaluate(() => window.opened);
}

/** The longest frame that each letter brings. */
async function type(page) {
  await page.getByLabel('Ton message…').tap();
  await page.waitForTimeout(500);
  const times = [];
  for (const letter of 'dix lettres') {
    await page.evaluate(() => {
      window.longest = 0;
      let before = performance.now();
      window.watched = requestAnimationFrame(function next(now) {
        window.longest = Math.max(window.longest, now - before);
        before = now;
        window.watched = requestAnimationFrame(next);
      });
    });
    await page.keyboard.type(letter);
    await page.waitForTimeout(150);
    times.push(
      await page.evaluate(() => {
        cancelAnimationFrame(window.watched);
        return window.longest;
      }),
    );
  }
  return times;
}

/** How many frames pass from the tap until the message stands there. */
async function send(page, words) {
  await page.getByLabel('Ton message…').fill(words);
  await page.evaluate((message) => {
    window.waited = undefined;
    let frames = 0;
    const look = () => {
      frames += 1;
      const isThere = [...document.querySelectorAll('[role=article]')].some(
        (element) => element.textContent === message,
      );
      if (isThere) window.waited = frames;
      else requestAnimationFrame(look);
    };
    window.addEventListener('click', () => requestAnimationFrame(look), {
      capture: true,
      once: true,
    });
  }, words);
  await page.getByRole('button', { name: 'Envoyer' }).tap();
  await page.waitForFunction(() => window.waited);
  return page.evaluate(() => window.waited);
}

/** How long each frame stands while a finger reads back, and how much is on the page at the first message. */
async function readBack({ page, close }, { slowed, costOfSwipes }) {
  const count = () => page.evaluate(() => document.querySelectorAll('*').length);
  await openConversation(page);
  await page.waitForTimeout(1000);
  const elements = { first: await count() };
  const devtools = await slowed(page);
  const { frames } = await costOfSwipes(page, devtools, -1);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });

  await page.mouse.move(200, 400);
  const isThere = () => page.getByText(first, { exact: true }).isVisible();
  for (let turn = 0; turn < 2000 && !(await isThere()); turn += 1) {
    await page.mouse.wheel(0, -1500);
    await page.waitForTimeout(30);
  }
  elements.last = await count();
  await close();
  return { frames, elements };
}
