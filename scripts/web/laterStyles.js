import { atomic, classic, inline } from 'react-native-web/dist/exports/StyleSheet/compiler';
import { createSheet } from 'react-native-web/dist/exports/StyleSheet/dom';
import { preprocess } from 'react-native-web/dist/exports/StyleSheet/preprocess';
import { styleq } from 'styleq';
import { localizeStyle } from 'styleq/transform-localize-style';

/**
 * In the place of React Native's own for the web, which writes all styles of a file into the page
 * when it reads the file. Here a style is written when it is first used, so that the first screen
 * doesn't wait for those of all others. The page looks at each of its elements anew for them: the
 * rest are written while nothing else goes on, and not under somebody's finger.
 */
const sheet = createSheet();
const shadows = { shadow: true, textShadow: true };
/** The name of a style that isn't in the page yet, then its classes. */
const known = new WeakMap();

function classesOf(style) {
  const found = known.get(style);
  if (typeof found !== 'string') return found;
  const [name, isReset] = found.split('$');
  const [classes, rules] = isReset ? classic(style, name) : atomic(preprocess(style, shadows));
  for (const [texts, order] of rules) texts.forEach((text) => sheet.insert(text, order));
  known.set(style, classes);
  return classes;
}

const rest = [];
const start = 1000;
const whenIdle = globalThis.requestIdleCallback ?? ((run) => run());

function writeRest(idle) {
  while (rest.length && !(idle?.timeRemaining() < 2)) classesOf(rest.pop());
  if (rest.length) whenIdle(writeRest);
}

const mixed = [false, true].map((isRTL) =>
  styleq.factory({
    transform(style) {
      const classes = classesOf(style);
      return classes ? localizeStyle(classes, isRTL) : preprocess(style, shadows);
    },
  }),
);

export default function StyleSheet(styles, { writingDirection } = {}) {
  const isRTL = writingDirection === 'rtl';
  const props = mixed[Number(isRTL)](styles);
  if (props[1]) props[1] = inline(props[1], isRTL);
  return props;
}

StyleSheet.create = (styles) => {
  if (!rest.length) setTimeout(() => whenIdle(writeRest), start);
  for (const [name, style] of Object.entries(styles)) {
    if (!style || style.$$css) continue;
    known.set(style, name);
    rest.push(style);
  }
  return styles;
};
StyleSheet.flatten = (...styles) => Object.assign({}, ...styles.flat(Infinity).filter(Boolean));
StyleSheet.compose = (one, other) => [one, other];
StyleSheet.getSheet = () => ({ id: sheet.id, textContent: sheet.getTextContent() });
StyleSheet.absoluteFillObject = { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0 };
StyleSheet.absoluteFill = { ...StyleSheet.absoluteFillObject };
StyleSheet.create({ absoluteFill: StyleSheet.absoluteFill });
StyleSheet.hairlineWidth = 1;
