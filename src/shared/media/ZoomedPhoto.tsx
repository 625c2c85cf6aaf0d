import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Photo } from '../ui/Photo';
import type { ZoomedPhotoProps } from './ZoomedPhoto.types';
import { enough, largest, withinEdges } from './ZoomedPhoto.types';

/** Two fingers, or two taps, make it larger; one moves it then, or swipes it away. */
export function ZoomedPhoto({ source, onZoom, onAway }: ZoomedPhotoProps) {
  const area = useRef<View>(null);
  const tellZoom = useEffectEvent(onZoom);
  const leave = useEffectEvent(onAway);

  useEffect(() => {
    const element = area.current as unknown as HTMLElement;
    const picture = element.firstElementChild as HTMLElement;
    const fingers = new Map<number, { x: number; y: number }>();
    let at = { scale: 1, x: 0, y: 0 };
    let from = { ...at, spread: 0, x0: 0, y0: 0 };
    let lastTap = 0;

    const measure = () => {
      const { naturalWidth: width, naturalHeight: height } = picture as HTMLImageElement;
      return width ? { width, height } : sizeOf(element);
    };
    const place = (next: typeof at, settles = false) => {
      at = next.scale > 1 ? { ...next, ...withinEdges(next, sizeOf(element), measure()) } : next;
      picture.style.transition = settles ? 'transform 200ms ease, opacity 200ms' : 'none';
      picture.style.transform = `translate(${at.x}px, ${at.y}px) scale(${at.scale})`;
      picture.style.opacity = at.scale > 1 ? '1' : String(1 - Math.min(Math.abs(at.y), 300) / 500);
    };
    const grip = () => {
      const [one, two] = [...fingers.values()];
      const spread = one && two ? Math.hypot(one.x - two.x, one.y - two.y) : 0;
      return { spread, x0: one?.x ?? 0, y0: one?.y ?? 0 };
    };
    const down = (event: PointerEvent) => {
      fingers.set(event.pointerId, { x: event.clientX, y: event.clientY });
      from = { ...at, ...grip() };
      if (fingers.size > 1) return;
      const twice = Date.now() - lastTap < 300;
      lastTap = twice ? 0 : Date.now();
      if (twice) zoomTo(at.scale > 1 ? 1 : 2.5);
    };
    const zoomTo = (scale: number) => {
      place({ scale, x: 0, y: 0 }, true);
      from = { ...at, ...grip() };
      tellZoom(scale > 1);
    };
    const move = (event: PointerEvent) => {
      if (!fingers.has(event.pointerId)) return;
      fingers.set(event.pointerId, { x: event.clientX, y: event.clientY });
      const now = grip();
      if (from.spread && now.spread) {
        const scale = Math.min(largest, Math.max(1, (from.scale * now.spread) / from.spread));
        place({ ...at, scale });
      } else if (from.scale > 1) {
        place({ ...at, x: from.x + now.x0 - from.x0, y: from.y + now.y0 - from.y0 });
      } else if (Math.abs(now.y0 - from.y0) > Math.abs(now.x0 - from.x0)) {
        place({ ...at, y: now.y0 - from.y0 });
      }
    };
    const up = (event: PointerEvent) => {
      fingers.delete(event.pointerId);
      if (fingers.size) {
        from = { ...at, ...grip() };
      } else if (at.scale > 1.05) {
        tellZoom(true);
      } else if (at.y > enough) {
        leave();
      } else {
        place({ scale: 1, x: 0, y: 0 }, true);
        tellZoom(false);
      }
    };
    element.addEventListener('pointerdown', down);
    element.addEventListener('pointermove', move);
    element.addEventListener('pointerup', up);
    element.addEventListener('pointercancel', up);
    return () => {
      element.removeEventListener('pointerdown', down);
      element.removeEventListener('pointermove', move);
      element.removeEventListener('pointerup', up);
      element.removeEventListener('pointercancel', up);
    };
  }, []);

  return (
    <View ref={area} style={styles.area}>
      <Photo source={source} fit="contain" style={styles.photo} />
    </View>
  );
}

function sizeOf({ clientWidth: width, clientHeight: height }: HTMLElement) {
  return { width, height };
}

const styles = StyleSheet.create({
  // Across, the pages take the finger.
  area: { flex: 1, justifyContent: 'center', overflow: 'hidden', touchAction: 'pan-x' } as object,
  photo: { width: '100%', height: '100%' },
});
