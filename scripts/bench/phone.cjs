/**
 * A phone without a screen: React Native itself draws the feed, on a native side that lays out
 * nothing. `node phone.cjs BUNDLE CONTENTS` prints what its rows cost there: without a browser, and
 * without React Native's layer for one.
 */
const { readFileSync } = require('node:fs');
const { runInThisContext } = require('node:vm');

const [bundle, contents] = process.argv.slice(2);
const print = console.log;
const nodeMicrotask = queueMicrotask;
const wait = (time) => new Promise((resolve) => setTimeout(resolve, time));

class Emitter {
  addListener() {
    return { remove() {} };
  }
}

/** Answers whatever it is asked for. */
const anything = (known = {}, answer = () => undefined) =>
  new Proxy(known, {
    get(_, name) {
      if (name in known || typeof name === 'symbol') return known[name];
      return /^[A-Z]/.test(name) ? Emitter : answer;
    },
  });

/** All that was drawn: its name, and React's own note of it. */
const drawn = [];
let tell;

const copy = ({ name, props }, more) => ({ name, props: { ...props, ...more } });
const measure = {
  measure: (view, done) => done(0, 0, 390, 340, 0, 0),
  measureInWindow: (view, done) => done(0, 0, 390, 340),
  measureLayout({ props }, from, failed, done) {
    done(0, 0, 390, props.position === 'absolute' ? 340 : 844);
  },
};
const renderer = {
  ...measure,
  createNode(tag, name, root, props, note) {
    drawn.push({ name, note });
    return { name, props };
  },
  cloneNodeWithNewChildren: (view) => copy(view),
  cloneNodeWithNewProps: copy,
  cloneNodeWithNewChildrenAndProps: copy,
  createChildSet: () => [],
  registerEventHandler(handler) {
    tell = handler;
  },
  unstable_DefaultEventPriority: 32,
  unstable_getCurrentEventPriority: () => 32,
};

const window = { width: 390, height: 844, scale: 3, fontScale: 1 };
const constants = {
  DeviceInfo: { Dimensions: { window, screen: window } },
  PlatformConstants: { reactNativeVersion: { major: 0, minor: 0, patch: 0 }, Version: 35 },
  SourceCode: { scriptURL: 'file:///index.js' },
};
const modules = {
  ExponentConstants: { manifest: '{}' },
  NativeDOMCxx: { ...measure, linkRootNode: () => ({}) },
  NativeMicrotasksCxx: { queueMicrotask: nodeMicrotask },
};
/** React Native does without these. */
const missing =
  /FeatureFlags|PerformanceCxx|Observer|IdleCallbacks|^EXDev|^ExpoUpdates|Observe|AppMetrics|^Timing|FrameRate/;
const moduleOf = (name) => {
  if (typeof name !== 'string' || missing.test(name)) return null;
  const getConstants = () => constants[name] ?? {};
  modules[name] ??= {};
  return anything({ then: undefined, getConstants, ...modules[name] }, () => Promise.resolve(null));
};

Object.assign(globalThis, {
  window: globalThis,
  global: globalThis,
  location: { search: '' },
  contents: JSON.parse(readFileSync(contents, 'utf8')),
  requestAnimationFrame: (run) => setTimeout(() => run(performance.now())),
  RN$Bridgeless: true,
  RN$registerCallableModule(name, make) {
    modules[name] = make;
  },
  nativeFabricUIManager: anything(renderer),
  nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleOf(name) }),
  __workletsModuleProxy: anything({}, () => ({})),
  __reanimatedModuleProxy: anything({ getSettledUpdates: () => [] }, () => ({})),
  __RUNTIME_KIND: 1,
  expo: {
    EventEmitter: Emitter,
    NativeModule: Emitter,
    SharedObject: Emitter,
    SharedRef: Emitter,
    modules: new Proxy({}, { get: (_, name) => moduleOf(name) }),
    getViewConfig: () => ({ directEventTypes: {}, validAttributes: {} }),
  },
});

runInThisContext(readFileSync(bundle, 'utf8'));
void measured();

async function measured() {
  modules.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {} });
  await wait(300);
  const noteOf = (wanted) => drawn.find(({ name }) => name === wanted).note;
  tell(noteOf('RNCSafeAreaProvider'), 'topInsetsChange', {
    insets: { top: 0, left: 0, right: 0, bottom: 0 },
    frame: { x: 0, y: 0, ...window },
  });
  await wait(1000);
  const list = noteOf('RCTScrollView');
  const scrollTo = async (y) => {
    tell(list, 'topScroll', {
      contentOffset: { x: 0, y },
      contentSize: { width: 390, height: 340_000 },
      layoutMeasurement: window,
    });
    await wait(16);
  };
  // Phones needn't read a script before they run it.
  for (let turn = 1; turn <= 10; turn += 1) await scrollTo(turn * 800);
  const before = process.cpuUsage();
  for (let turn = 11; turn <= 70; turn += 1) await scrollTo(turn * 800);
  const { user, system } = process.cpuUsage(before);
  print(JSON.stringify({ script: (user + system) / 1000, ...countOf(list) }));
  process.exit();
}

/** What React keeps for one row, on average. */
function countOf(list) {
  const sum = { rows: 0, parts: 0, subscriptions: 0 };
  const count = (part, isInRow) => {
    for (let each = part; each; each = each.sibling) {
      const isRow = each.type?.name === 'PostedCard';
      if (isRow) sum.rows += 1;
      if (isRow || isInRow) {
        sum.parts += 1;
        for (let hook = each.memoizedState; hook?.next !== undefined; hook = hook.next) {
          if (hook.queue?.getSnapshot) sum.subscriptions += 1;
        }
      }
      count(each.child, isRow || isInRow);
    }
  };
  count(list.child, false);
  return { parts: sum.parts / sum.rows, subscriptions: sum.subscriptions / sum.rows };
}
