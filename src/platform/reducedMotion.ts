const asked = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');

/** The member asked their device for less motion: what would move fades instead. */
export function wantsCalm(): boolean {
  return asked?.matches ?? false;
}

/** How screens come and go then; in a browser they never move. */
export function calmScreens(): 'fade' | undefined {
  return undefined;
}
