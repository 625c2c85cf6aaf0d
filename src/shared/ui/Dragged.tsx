/*
 * Turns a sideways pull on its children into a transform written straight to the element, so no
 * render is needed for each move. A press only notes where it began; the pull starts once it has
 * gone 8 pixels. Letting go, or a cancel, clears the transform and reports the end of the hold
 * before any throw.
 */
import type { PointerEvent } from 'react';
import { useRef } from 'react';
import type { DraggedProps } from './Dragged.types';
import { far, held } from './Dragged.types';

const slack = 8;

/** Follows the finger sideways, and glides back when it is let go. */
export function Dragged({ onHeld, onThrown, disabled, free, children }: DraggedProps) {
  const start = useRef<number | null>(null);
  const by = useRef(0);
  /** The end of a pull is no press on what lies below. */
  const wasPulled = useRef(false);

  function grab({ clientX, isPrimary }: PointerEvent) {
    if (disabled || !isPrimary) return;
    start.current = clientX;
    by.current = 0;
    wasPulled.current = false;
  }

  function pull({ clientX, pointerId, currentTarget }: PointerEvent<HTMLDivElement>) {
    if (start.current === null) return;
    by.current = clientX - start.current;
    if (!wasPulled.current) {
      if (Math.abs(by.current) < slack) return;
      wasPulled.current = true;
      currentTarget.setPointerCapture(pointerId);
      onHeld(true);
    }
    // Unless free, 60 to the right shows as x 20 and a turn of 1 degree, 60 to the left as -60 and
    // -3.
    const { x, turn } = held(by.current, free);
    currentTarget.style.transition = 'none';
    currentTarget.style.transform = `translateX(${x}px) rotate(${turn}deg)`;
  }

  function letGo({ type, currentTarget }: PointerEvent<HTMLDivElement>) {
    if (start.current === null) return;
    start.current = null;
    if (!wasPulled.current) return;
    currentTarget.style.transition = 'transform 250ms cubic-bezier(.3,.1,.2,1)';
    currentTarget.style.transform = '';
    onHeld(false);
    // Measured by the finger, not by what is shown: 90 to the right moves it only 30 and still
    // throws.
    if (type === 'pointerup' && Math.abs(by.current) > far) onThrown(by.current < 0 ? 1 : -1);
  }

  return (
    <div
      // Rows and buttons keep the touch to themselves.
      onPointerDownCapture={grab}
      onPointerMove={pull}
      onPointerUp={letGo}
      onPointerCancel={letGo}
      onDragStart={(event) => event.preventDefault()}
      onClickCapture={(event) => {
        // The click follows the release, so the flag outlives letGo until grab takes the next
        // press.
        if (wasPulled.current) event.stopPropagation();
      }}
      style={{ height: '100%', touchAction: 'pan-y', userSelect: 'none' }}
    >
      {children}
    </div>
  );
}
