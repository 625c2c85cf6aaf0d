import { useEffect, useEffectEvent } from 'react';

/** Who hears the key, the newest last. */
const listeners = new Set<() => boolean>();

/**
 * What the phone's back button does while this is on screen and `active`; here the Escape key.
 * The newest hears it first; only an answer of false passes it on to the one before.
 */
export function useBackKey(goBack: () => boolean | void, active = true): void {
  const pressed = useEffectEvent(() => goBack() !== false);
  useEffect(() => {
    if (!active) return;
    const listener = () => pressed();
    listeners.add(listener);
    // Before anything below it hears the key.
    window.addEventListener('keydown', hear, true);
    return () => {
      listeners.delete(listener);
      if (!listeners.size) window.removeEventListener('keydown', hear, true);
    };
  }, [active]);
}

function hear(event: KeyboardEvent): void {
  // The browser's own dialogs close by it first.
  if (event.key !== 'Escape' || document.querySelector('dialog[open]')) return;
  if ([...listeners].findLast((listener) => listener())) event.stopPropagation();
}
