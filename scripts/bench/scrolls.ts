import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { Script } from 'node:vm';
import type { Note } from '../native/device';
import { Device } from '../native/device';
import { window } from '../native/size';

/**
 * `scrolls.ts BUNDLE CONTENTS` prints what the feed's rows cost on React Native itself: without a browser,
 * and without React Native's layer for one.
 */
const [bundle, contents] = process.argv.slice(2) as [string, string];

void measured().then((figures) => {
  console.log(JSON.stringify(figures));
  process.exit();
});

async function measured() {
  const device = new Device('android', () => {});
  device.realm.contents = device.own(JSON.parse(readFileSync(contents, 'utf8')));
  device.realm.location = { search: '' };
  device.start(new Script(readFileSync(bundle, 'utf8')));
  const appeared = async (wanted: string) => {
    for (;;) {
      const part = device.parts().find(({ name }) => name === wanted);
      if (part) return part.note;
      await pause(30);
    }
  };
  device.tell(await appeared('RNCSafeAreaProvider'), 'topInsetsChange', {
    insets: { top: 0, left: 0, right: 0, bottom: 0 },
    frame: { x: 0, y: 0, ...window },
  });
  const list = await appeared('RCTScrollView');
  await pause(1000);
  const scrollTo = async (y: number) => {
    device.tell(list, 'topScroll', {
      contentOffset: { x: 0, y },
      contentSize: { width: window.width, height: 340_000 },
      layoutMeasurement: window,
    });
    await pause(16);
  };
  // Phones needn't read a script before they run it.
  for (let turn = 1; turn <= 10; turn += 1) await scrollTo(turn * 800);
  const before = process.cpuUsage();
  for (let turn = 11; turn <= 70; turn += 1) await scrollTo(turn * 800);
  const { user, system } = process.cpuUsage(before);
  return { script: (user + system) / 1000, parts: partsOfRow(list) };
}

/** How many parts React keeps for a row, on average. */
function partsOfRow(list: Note): number {
  let [rows, parts] = [0, 0];
  const count = (part: Note | undefined, isInRow: boolean) => {
    for (let each = part; each; each = each.sibling) {
      const isRow = each.type?.name === 'PostedCard';
      rows += Number(isRow);
      parts += Number(isRow || isInRow);
      count(each.child, isRow || isInRow);
    }
  };
  count(list.child, false);
  return parts / rows;
}
