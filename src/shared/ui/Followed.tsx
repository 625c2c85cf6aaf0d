import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { ViewStyle } from 'react-native';
import { View } from 'react-native';
import type { FollowedProps, Spot } from './Followed.types';
import { brought, home, isGround, leftFree, still, thrownTo } from './Followed.types';
import { isMeant } from './secondTap';

/**
 * Whatever is pulled, dragged or swiped: it tells where a finger goes, and goes along if it is told
 * where it stands. Lists and pages scroll by themselves; a story's layers have a board of their own,
 * because two fingers resize them from anywhere.
 */
export function Followed(props: FollowedProps) {
  const { way, slack, stray, pinch, at, within, onHeld, onMove, onDrop, onThrown, onTap, ...rest } =
    props;
  const area = useRef<View>(null);
  const latest = useEffectEvent(() => props);

  useLayoutEffect(() => {
    if (at) stand(area.current as unknown as HTMLElement, at, true);
  }, [at]);
  useEffect(() => follow(area.current as unknown as HTMLElement, () => latest()), []);

  const touches = { touchAction: leftFree[way], userSelect: isGround(props) ? undefined : 'none' };
  return <View ref={area} {...rest} style={[touches as ViewStyle, rest.style]} />;
}

function follow(element: HTMLElement, latest: () => FollowedProps): () => void {
  const fingers = new Map<number, PointerEvent>();
  let isHeld = false;
  let hasMoved = false;
  let grip = gripOf(fingers);
  /** Where the first one came down, and where they were of late, which tells how fast they leave. */
  let start = grip;
  let trail = [{ ...grip, time: 0 }];
  /** Where it stood when they took it, and how far they have brought it. */
  let from = home;
  let by = home;

  const lately = ({ timeStamp }: Event) => trail.filter(({ time }) => timeStamp - time < 100);
  const leftOf = ({ clientX }: PointerEvent) => clientX - element.getBoundingClientRect().left;

  function take() {
    isHeld = true;
    from = latest().at ? standing(element) : home;
    by = home;
    for (const id of fingers.keys()) element.setPointerCapture(id);
    latest().onHeld?.(true);
  }

  function down(event: PointerEvent) {
    const { way, pinch, onTap, disabled } = latest();
    const marksText = event.pointerType === 'mouse' && isGround(latest());
    if (disabled || marksText || event.button > 0) return;
    if (event.isPrimary) fingers.clear();
    else if (!pinch || fingers.size === 0) return;
    fingers.set(event.pointerId, event);
    grip = gripOf(fingers);
    trail = [{ ...grip, time: event.timeStamp }];
    if (event.isPrimary) start = grip;
    hasMoved = !event.isPrimary;
    if (!isHeld && (way === 'anywhere' || fingers.size > 1)) take();
    // Whoever touches it neither holds nor presses the row that it lies on.
    if (way === 'anywhere' || onTap) event.stopPropagation();
  }

  function move(event: PointerEvent) {
    // Something on it follows this finger, or a mouse was let go elsewhere.
    if (!isHeld && (event.defaultPrevented || !event.buttons)) fingers.delete(event.pointerId);
    if (!fingers.has(event.pointerId)) return;
    fingers.set(event.pointerId, event);
    const now = gripOf(fingers);
    const [x, y] = [now.x - grip.x, now.y - grip.y];
    const { way, slack = still, stray = still, at, within, onMove } = latest();
    hasMoved ||= Math.hypot(now.x - start.x, now.y - start.y) > stray;
    if (!isHeld) {
      const [along, across] = way === 'sideways' ? [Math.abs(x), Math.abs(y)] : [y, Math.abs(x)];
      if (along <= slack || along < across) return;
      take();
    } else {
      const scale = grip.spread ? by.scale * (now.spread / grip.spread) : by.scale;
      by = { ...by, x: by.x + x, y: by.y + y, scale };
    }
    event.preventDefault();
    grip = now;
    trail = [...lately(event), { ...grip, time: event.timeStamp }];
    const spot = brought(from, by, within);
    if (at) stand(element, spot);
    onMove?.(spot, leftOf(event));
  }

  function up(event: PointerEvent) {
    if (!fingers.delete(event.pointerId)) return;
    const last = grip;
    // Those that stay go on from where it is.
    grip = gripOf(fingers);
    if (fingers.size > 0) return void (trail = []);
    const { way, within, onHeld, onDrop, onThrown, onTap } = latest();
    const [{ x, y } = last] = lately(event);
    const to = by.scale === 1 && thrownTo(way, by.x + last.x - x, by.y + last.y - y);
    if (event.type === 'pointerup') {
      if (onTap && !hasMoved) {
        // The click that a touch brings isn't meant for what has come in its place by then.
        isMeant({ nativeEvent: event, timeStamp: event.timeStamp, currentTarget: element });
        onTap(leftOf(event));
      } else if (isHeld && to && onThrown) onThrown(to);
      else if (isHeld) onDrop?.(brought(from, by, within));
    }
    if (!isHeld) return;
    isHeld = false;
    onHeld?.(false);
    const { at } = latest();
    if (at) stand(element, at, true);
  }

  function click(event: Event) {
    const { way, onTap } = latest();
    if (hasMoved || way === 'anywhere' || onTap) event.stopPropagation();
  }

  const ears = new AbortController();
  const hear = (name: string, ear: (event: never) => void, capture = false) =>
    element.addEventListener(name, ear as (event: Event) => void, { capture, signal: ears.signal });
  // Rows and buttons on it keep a touch to themselves.
  hear('pointerdown', down, true);
  hear('pointermove', move);
  hear('pointerup', up);
  hear('pointercancel', up);
  hear('click', click, true);
  hear('dragstart', (event: Event) => event.preventDefault());
  return () => ears.abort();
}

/** The middle between the fingers, and how far they are apart. */
function gripOf(fingers: Map<number, PointerEvent>) {
  const [one, two = one] = fingers.values();
  if (!one || !two) return { x: 0, y: 0, spread: 0 };
  const [x, y] = [one.clientX - two.clientX, one.clientY - two.clientY];
  return { x: two.clientX + x / 2, y: two.clientY + y / 2, spread: Math.hypot(x, y) };
}

/** The first time it is there at once. */
function stand({ style }: HTMLElement, { x, y, scale, turn }: Spot, glides = false) {
  style.transition =
    glides && style.transform ? 'transform 250ms cubic-bezier(.3,.1,.2,1)' : 'none';
  style.transform = `translate(${x}px, ${y}px) rotate(${turn}deg) scale(${scale})`;
}

/** Where it is now, perhaps on its way back. */
function standing(element: HTMLElement): Spot {
  const { a, b, e: x, f: y } = new DOMMatrix(getComputedStyle(element).transform);
  return { x, y, scale: Math.hypot(a, b), turn: (Math.atan2(b, a) * 180) / Math.PI };
}
