/** Columns of a party of Connect Four that whoever begins wins. */
const moves = [4, 5, 4, 5, 4, 5, 4];

/** Two members play: how soon a move stands on the other's screen, and how smoothly it all goes. */
export async function playing({ runs, open, slowed, judged, median }) {
  const travelling = [];
  const slow = [];
  for (let run = 0; run < runs; run += 1) {
    const phones = await Promise.all(['camille', 'hugo'].map(open));
    const pages = phones.map(({ page }) => page);
    const players = await meet(pages);
    for (const [place, column] of moves.slice(0, 4).entries()) {
      const [from, to] = place % 2 ? players.toReversed() : players;
      travelling.push(await move(from, to, column));
    }
    for (const page of pages) await slowed(page);
    await Promise.all(pages.map(watchFrames));
    for (const [place, column] of moves.slice(4).entries()) {
      const [from, to] = place % 2 ? players.toReversed() : players;
      await move(from, to, column);
    }
    const home = pages.map((page) => page.getByRole('button', { name: "Revenir à l'accueil" }));
    await Promise.all(home.map((button) => button.waitFor()));
    const frames = await Promise.all(pages.map((page) => page.evaluate(() => window.frames)));
    slow.push(frames.flat().filter((time) => time > 50).length);
    for (const { close } of phones) await close();
  }
  const soon = Math.round(median(travelling));
  return [
    {
      figure: "move until it is painted on the other's screen",
      measured: `${soon} ms`,
      ...judged(soon, 100),
    },
    {
      figure: 'frames over 50 ms in a party',
      measured: median(slow),
      ...judged(median(slow), 0),
    },
  ];
}

/** Both look for an opponent; whoever has the first move comes first. */
async function meet(pages) {
  for (const page of pages) {
    await page.getByRole('tab', { name: 'Jeux' }).last().tap();
    await page.getByRole('button', { name: 'Puissance 4' }).tap();
    await page.getByRole('button', { name: 'Trouver une partie' }).waitFor();
  }
  for (const page of pages) await page.getByRole('button', { name: 'Trouver une partie' }).tap();
  const first = await Promise.any(
    pages.map(async (page) => {
      await isTurnOf(page);
      return page;
    }),
  );
  return first === pages[0] ? pages : pages.toReversed();
}

const isTurnOf = (page) => page.getByText("C'est à ton tour").waitFor();

/** From the tap until the pawn is painted on the other's screen, in milliseconds. */
async function move(from, to, column) {
  await isTurnOf(from);
  await from.evaluate(() => {
    const now = () => (window.tapped = performance.timeOrigin + performance.now());
    window.addEventListener('click', now, { capture: true, once: true });
  });
  await to.evaluate((name) => {
    window.painted = undefined;
    const labelOf = () => document.querySelector(`[aria-label^="${name}"]`)?.ariaLabel;
    const before = labelOf();
    requestAnimationFrame(function look() {
      if (labelOf() === before) return requestAnimationFrame(look);
      requestAnimationFrame(() => (window.painted = performance.timeOrigin + performance.now()));
    });
  }, `Colonne ${column}`);
  await from.getByRole('button', { name: `Colonne ${column}` }).tap();
  await to.waitForFunction(() => window.painted);
  return (await to.evaluate(() => window.painted)) - (await from.evaluate(() => window.tapped));
}

async function watchFrames(page) {
  await page.evaluate(() => {
    window.frames = [];
    let last = performance.now();
    requestAnimationFrame(function next(now) {
      window.frames.push(now - last);
      last = now;
      requestAnimationFrame(next);
    });
  });
}
