import { execFileSync } from 'node:child_process';
import { readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { bundle } from '../build.mjs';

const pages = '.cache/bench-phone-pages';
const app = '.cache/bench-phone';

/**
 * What a long feed's rows cost on phones. The phones' pieces run twice: in a browser, where React
 * Native's layer for the web comes on top, and on React Native itself (`scrolls.ts`), as phones do.
 */
export async function rowsOnPhones({ runs, contents, ownPages, serve, open, judged, median }) {
  const settings = { ROZIDER_BENCH: '1', EXPO_PUBLIC_SERVER_URL: '' };
  for (const { passed, output } of [
    await bundle(pages, ['web'], { ...settings, ROZIDER_PHONE: '1' }),
    await bundle(`${app} --no-bytecode --no-minify`, ['android'], settings),
  ]) {
    if (!passed) throw new Error(output);
  }
  const phonePages = await serve({ dist: pages });
  const times = { browser: [], both: [], phone: [] };
  let row;
  for (let run = 0; run < runs; run += 1) {
    times.browser.push(await scriptOfScrolls(await open(ownPages.url)));
    times.both.push(await scriptOfScrolls(await open(phonePages.url)));
    row = onPhone(contents);
    times.phone.push(row.script);
  }
  await phonePages.close();
  const [browser, both, phone] = Object.values(times).map((all) => Math.round(median(all)));
  return [
    {
      figure: "60 scrolls on phones' pieces, without a browser",
      measured: `${phone} ms`,
      yardstick: `${browser} ms`,
      ...judged(phone / browser, 2.2),
    },
    { figure: 'the same in a browser, with its layer for the web', measured: `${both} ms` },
    {
      figure: 'parts of a row on phones',
      measured: Math.round(row.parts),
      ...judged(row.parts, 115),
    },
  ];
}

/** Of the page's own time, whatever else the machine does meanwhile. */
async function scriptOfScrolls({ page, close }) {
  await page.waitForTimeout(1000);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const scriptTime = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ScriptDuration').value * 1000;
  };
  const before = await scriptTime();
  await page.evaluate(async () => {
    let list = document.querySelector('[role=article]');
    const scrolls = ({ scrollHeight, clientHeight }) => scrollHeight > clientHeight * 2;
    const isOpen = (element) => /auto|scroll/.test(getComputedStyle(element).overflowY);
    while (!scrolls(list) || !isOpen(list)) list = list.parentElement;
    for (let turn = 0; turn < 60; turn += 1) {
      list.scrollTop += 800;
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  });
  const script = (await scriptTime()) - before;
  await close();
  return script;
}

function onPhone(contents) {
  const feed = join(app, 'contents.json');
  writeFileSync(feed, JSON.stringify(contents));
  const scripts = join(app, '_expo/static/js/android');
  const [script] = readdirSync(scripts);
  const command = ['--import', 'tsx', 'scripts/bench/scrolls.ts', join(scripts, script), feed];
  return JSON.parse(execFileSync('node', command, { encoding: 'utf8' }));
}
