const ends = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>();

/**
 * Lets no touch reach an element of the page for a moment. Not by an animation of `pointer-events`:
 * under a dialog of the browser's own it may never end.
 */
export function deafen(element: HTMLElement, milliseconds: number): void {
  clearTimeout(ends.get(element));
  element.style.pointerEvents = 'none';
  const hear = () => {
    element.style.pointerEvents = '';
  };
  ends.set(element, setTimeout(hear, milliseconds));
}
