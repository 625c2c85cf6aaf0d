import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { Script } from 'node:vm';
import type { Note } from '../native/device';
import { Device, window } from '../native/device';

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
  await pause(1500);
  const list = device.parts().find(({ name }) => name === 'RCTScrollView')!.note;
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
  return { script: (user + system) / 1000, ...countOf(list) };
}

/** What React keeps for one row, on average. */
function countOf(list: Note) {
  const sum = { rows: 0, parts: 0, subscriptions: 0 };
  const count = (part: Note | undefined, isInRow: boolean) => {
    for (let each = part; each; each = each.sibling) {
      const isRow = each.type?.name === 'PostedCard';
      if (isRow) sum.rows += 1;
      if (isRow || isInRow) {
        sum.parts += 1;
        for (let hook = each.memoizedState as Hook; hook?.next !== undefined; hook = hook.next) {
          if (hook.queue?.getSnapshot) sum.subscriptions += 1;
        }
      }
      count(each.child, isRow || isInRow);
    }
  };
  count(list.child, false);
  return { parts: sum.parts / sum.rows, subscriptions: sum.subscriptions / sum.rows };
}

type Hook = { queue?: { getSnapshot?: unknown }; next: Hook } | null;
