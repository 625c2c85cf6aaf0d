import type { PointerEvent, SyntheticEvent } from 'react';
import type { TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';
import type { BoxProps, GroundProps, TapProps, WordsProps } from './Light.types';

/**
 * What the rows of long lists are made of. Each is one element without hooks or a subscription, so
 * colours come from the row, which reads the theme once.
 */
export function Box({ style, children }: BoxProps) {
  return createElement('div', { style: [styles.box, style], children });
}

export function Words({ style, children, lines, within, label, onPress }: WordsProps) {
  return createElement(within ? 'span' : 'div', {
    'aria-label': label ?? undefined,
    'aria-hidden': label === null || undefined,
    ...(onPress && { role: 'link', tabIndex: 0, onClick: alone(onPress), onKeyDown: byKey }),
    style: [
      within ? styles.within : styles.words,
      lines === 1 && styles.oneLine,
      lines !== undefined && lines > 1 && [styles.someLines, { WebkitLineClamp: lines }],
      style,
    ],
    children,
  });
}

/** A button. */
export function Tap({ onPress, label, selected, style, children }: TapProps) {
  return createElement('button', {
    dataSet: { gives: '' },
    'aria-label': label,
    'aria-pressed': selected,
    onClick: alone(onPress),
    style: [styles.box, styles.tap, style],
    children,
  });
}

/** The ground of a row: takes the touches that nothing on it takes. */
export function Ground({ onPress, onHold, label, style, children }: GroundProps) {
  return createElement('div', {
    role: 'article',
    'aria-label': label,
    tabIndex: onPress ? 0 : undefined,
    onClick: () => {
      if (!hold.done) onPress?.();
    },
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key === 'Enter' && event.target === event.currentTarget) onPress?.();
    },
    onPointerDown: (event: PointerEvent<HTMLElement>) => startHold(event, onHold),
    onPointerMove: (event: PointerEvent) => {
      if (Math.hypot(event.clientX - hold.x, event.clientY - hold.y) > 8) endHold();
    },
    onPointerUp: endHold,
    onPointerCancel: endHold,
    onContextMenu: (event: Event) => hold.done && event.preventDefault(),
    style: [styles.box, styles.tap, style],
    children,
  });
}

/** One finger at a time holds something. */
const hold = {
  x: 0,
  y: 0,
  done: false,
  wait: undefined as ReturnType<typeof setTimeout> | undefined,
};

function startHold({ clientX, clientY, target, currentTarget }: PointerEvent, onHold?: () => void) {
  endHold();
  Object.assign(hold, { x: clientX, y: clientY, done: false });
  const taken = (target as Element).closest('button, a, [role=link], [role=slider]');
  if (!onHold || (taken && currentTarget.contains(taken))) return;
  hold.wait = setTimeout(() => {
    hold.done = true;
    // What has just opened must not take the end of this touch for a tap of its own.
    window.addEventListener('click', swallow, true);
    window.addEventListener('pointerup', () => setTimeout(letClicksPass, 50), { once: true });
    onHold();
  }, 250);
}

function endHold() {
  clearTimeout(hold.wait);
}

function swallow(event: Event) {
  event.stopPropagation();
  event.preventDefault();
}

function letClicksPass() {
  window.removeEventListener('click', swallow, true);
}

/** The row below is not pressed along with its button. */
function alone(onPress: () => void) {
  return (event: SyntheticEvent) => {
    event.stopPropagation();
    onPress();
  };
}

function byKey(event: KeyboardEvent) {
  if (event.key === 'Enter') (event.currentTarget as HTMLElement).click();
}

if (typeof document !== 'undefined') {
  // The browser shows the touch by itself, before any script runs.
  document.head.appendChild(document.createElement('style')).textContent =
    '[data-gives]{transition:opacity .15s,transform .15s}' +
    '[data-gives]:active{opacity:.7;transform:scale(.97);transition-duration:80ms}';
}

const styles = StyleSheet.create({
  box: {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'stretch',
    flexShrink: 0,
    position: 'relative',
    boxSizing: 'border-box',
    minWidth: 0,
    margin: 0,
    padding: 0,
    borderWidth: 0,
    borderStyle: 'solid',
    backgroundColor: 'transparent',
  },
  tap: { userSelect: 'none', touchAction: 'manipulation', cursor: 'pointer' } as object,
  words: {
    position: 'relative',
    minWidth: 0,
    textAlign: 'left',
    whiteSpace: 'pre-wrap',
    overflowWrap: 'anywhere',
  } as TextStyle,
  within: {},
  oneLine: { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as TextStyle,
  someLines: { display: '-webkit-box', overflow: 'hidden', WebkitBoxOrient: 'vertical' } as object,
});
