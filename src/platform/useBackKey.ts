import { useEffect, useEffectEvent } from 'react';

/** What lies above the page, the topmost last. */
const layers: (() => boolean)[] = [];

function listen(event: KeyboardEvent): void {
  // The browser's own dialogs close by it first.
  if (event.key !== 'Escape' || document.querySelector('dialog[open]')) return;
  layers.findLast((layer) => layer());
}

/**
 * What the phone's back button does while this is on screen and `active`; here the Escape key.
 * The topmost alone hears it, unless it answers false: then the one below does.
 */
export function useBackKey(goBack: () => boolean | void, active = true): void {
  const pressed = useEffectEvent(() => goBack() !== false);
  useEffect(() => {
    if (!active) return;
    const layer = () => pressed();
    layers.push(layer);
    // Added once, however often this is said.
    window.addEventListener('keydown', listen);
    return () => {
      layers.splice(layers.indexOf(layer), 1);
    };
  }, [active]);
}
