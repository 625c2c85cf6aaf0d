import { useEffect, useEffectEvent } from 'react';

/**
 * The browser's back button does what a phone's does: it closes what lies on top. Whatever it can
 * close has an entry of its own in the history of the page; what is closed otherwise leaves its entry
 * to the next that opens.
 */

interface Layer {
  /** How many presses it takes to close it. */
  steps: number;
  /** False leaves the press to the layer below. */
  goBack: () => boolean;
}

const screens: Layer[] = [];
/** What lies above the screens, the topmost last. */
export const layers: Layer[] = [];

export function useLayer(among: Layer[], steps: number, goBack: () => boolean): void {
  const pressed = useEffectEvent(goBack);
  useEffect(() => {
    if (steps === 0) return;
    const layer = { steps, goBack: () => pressed() };
    among.push(layer);
    makeEntries();
    return () => {
      among.splice(among.indexOf(layer), 1);
    };
  }, [among, steps]);
}

/** For a navigator that shows its screens `steps` above the first. */
export function useScreensBack(steps: number, goBack: () => void): void {
  useLayer(screens, steps, () => {
    goBack();
    return true;
  });
}

let entry = entryOf(history.state);

function entryOf(state: unknown): number {
  return (state as { entry?: number } | null)?.entry ?? 0;
}

function neededEntries(): number {
  return [...screens, ...layers].reduce((sum, { steps }) => sum + steps, 0);
}

function makeEntries(): void {
  // Browsers pass over an entry that no touch has led to.
  if (!navigator.userActivation.isActive) return;
  while (entry < neededEntries()) history.pushState({ entry: (entry += 1) }, '');
}

/** The browser's own dialogs lie above all; by the Escape key they close themselves. */
const ownDialog = 'dialog[open]';

const isHeard = (layer: Layer) => layer.goBack();

/** So long after a press what it has closed is gone. */
const gone = 50;

function goBack({ state }: PopStateEvent): void {
  const former = entry;
  entry = entryOf(state);
  if (entry >= former) return;
  const dialog = document.querySelector<HTMLDialogElement>(ownDialog);
  dialog?.close();
  const heard = dialog ?? layers.findLast(isHeard) ?? screens.findLast(isHeard);
  if (!heard) history.go(-1 - entry);
  else setTimeout(stayBefore, gone, former);
}

/** What is still there asks before it goes: the next press is to find its entry again. */
function stayBefore(former: number): void {
  const missing = Math.min(former, neededEntries()) - entry;
  if (missing > 0) history.go(missing);
}

addEventListener('click', makeEntries);
addEventListener('popstate', goBack);
// On its way down: fields keep their keys to themselves.
addEventListener(
  'keydown',
  ({ key }) => {
    if (key === 'Escape' && !document.querySelector(ownDialog)) layers.findLast(isHeard);
  },
  true,
);
