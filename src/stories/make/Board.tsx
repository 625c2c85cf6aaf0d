import { useEffect, useEffectEvent, useRef } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Motion } from '../../shared/ui/Motion';
import type { HolderProps, LayerKind, Spot } from '../StoryLayers';
import { holding } from '../StoryLayers';
import type { BoardProps } from './Board.types';
import { isOverBin, sizeWithin, withinPage } from './Board.types';

/** One finger moves the layer that it takes, two anywhere resize it; so does a mouse with its wheel. */
export function Board({ film, onMove, onPlace, children }: BoardProps) {
  const board = useRef<View>(null);
  const tell = useEffectEvent(onMove);
  const leave = useEffectEvent(onPlace);
  const isOverFilm = useEffectEvent(() => film);

  useEffect(() => {
    const ground = board.current as unknown as HTMLElement;
    const fingers = new Map<number, { x: number; y: number }>();
    /** The layer touched last: two fingers needn't both find it. */
    let layer: HTMLElement | null = null;
    let isTaken = false;
    let state: 'rests' | 'moves' | 'over' = 'rests';
    let hasMoved = false;
    let at: Spot = { x: 0, y: 0, scale: 1 };
    let from = { ...at, ...grip() };
    let wheeled: ReturnType<typeof setTimeout> | undefined;

    function grip() {
      const [one, two] = [...fingers.values()];
      const spread = one && two ? Math.hypot(one.x - two.x, one.y - two.y) : 0;
      return { spread, x0: one?.x ?? 0, y0: one?.y ?? 0 };
    }
    const enter = (next: typeof state) => {
      if (state !== next) tell((state = next));
    };
    const take = (next: HTMLElement) => {
      if (next !== layer) finish();
      layer = next;
      const [x = 0, y = 0, scale = 1] = next.dataset.spot!.split(' ').map(Number);
      at = { x, y, scale };
    };
    const place = (next: Spot) => {
      at = next;
      layer!.style.transform = `translateX(${at.x}px) translateY(${at.y}px) scale(${at.scale})`;
    };
    const finish = (thrown = false) => {
      clearTimeout(wheeled);
      wheeled = undefined;
      const [kind, id] = (layer?.dataset.layer?.split(' ') ?? []) as [LayerKind?, string?];
      if (!kind) return;
      if (!thrown) place(withinPage(at, kind, isOverFilm()));
      leave(kind, Number(id), thrown ? null : at);
    };

    const down = (event: PointerEvent) => {
      const touched = (event.target as HTMLElement).closest<HTMLElement>('[data-layer]');
      if (fingers.size === 0) hasMoved = false;
      if (touched && !isTaken) take(touched);
      if (touched) isTaken = true;
      fingers.set(event.pointerId, { x: event.clientX, y: event.clientY });
      from = { ...at, ...grip() };
    };
    const move = (event: PointerEvent) => {
      if (!fingers.has(event.pointerId) || !layer?.isConnected) return;
      fingers.set(event.pointerId, { x: event.clientX, y: event.clientY });
      const { spread, x0, y0 } = grip();
      if (!isTaken && !spread) return;
      if (!hasMoved && !spread && Math.hypot(x0 - from.x0, y0 - from.y0) < 4) return;
      if (!hasMoved) ground.setPointerCapture(event.pointerId);
      hasMoved = true;
      const page = layer.parentElement!;
      const pageScale = page.getBoundingClientRect().width / page.offsetWidth;
      place({
        x: from.x + (isTaken ? (x0 - from.x0) / pageScale : 0),
        y: from.y + (isTaken ? (y0 - from.y0) / pageScale : 0),
        scale: from.spread ? sizeWithin((from.scale * spread) / from.spread) : at.scale,
      });
      const { left, width, top } = ground.getBoundingClientRect();
      const isOver = isTaken && isOverBin(x0 - left - width / 2, y0 - top);
      enter(isOver ? 'over' : 'moves');
    };
    const up = (event: PointerEvent) => {
      if (!fingers.delete(event.pointerId)) return;
      from = { ...at, ...grip() };
      if (fingers.size) return;
      isTaken = false;
      if (state !== 'rests') finish(state === 'over');
      enter('rests');
    };
    const wheel = (event: WheelEvent) => {
      const touched = (event.target as HTMLElement).closest<HTMLElement>('[data-layer]');
      if (!touched) return;
      event.preventDefault();
      if (touched !== layer || !wheeled) take(touched);
      place({ ...at, scale: sizeWithin(at.scale * Math.exp(-event.deltaY / 500)) });
      clearTimeout(wheeled);
      wheeled = setTimeout(finish, 200);
    };
    // What has been moved isn't pressed.
    const click = (event: Event) => {
      if (hasMoved) event.stopPropagation();
      hasMoved = false;
    };
    const ears = {
      pointerdown: down,
      pointermove: move,
      pointerup: up,
      pointercancel: up,
    } as const;
    for (const [name, ear] of Object.entries(ears))
      ground.addEventListener(name, ear as () => void);
    ground.addEventListener('wheel', wheel, { passive: false });
    ground.addEventListener('click', click, true);
    return () => clearTimeout(wheeled);
  }, []);

  return (
    <View ref={board} style={styles.board}>
      {children}
    </View>
  );
}

/** A layer that the board moves. */
export function Movable({ kind, id, spot: { x, y, scale }, style, children }: HolderProps) {
  const transform = [{ translateX: x }, { translateY: y }, { scale }];
  return (
    <View
      {...{ dataSet: { layer: `${kind} ${id}`, spot: `${x} ${y} ${scale}` } }}
      style={[holding, styles.layer, style, { transform }]}
    >
      <Motion motion="grow">{children}</Motion>
    </View>
  );
}

const styles = StyleSheet.create({
  board: { ...StyleSheet.absoluteFill, touchAction: 'none', userSelect: 'none' } as ViewStyle,
  layer: { pointerEvents: 'auto', cursor: 'pointer' },
});
