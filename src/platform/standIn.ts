import { locale } from './device';

/**
 * What a browser can't do is written down in `window.__rozider`, one list a facility, so that it
 * can still be seen and tested.
 */
export function record(facility: string, entry: unknown): void {
  const kept = records();
  const entries = (kept[facility] ??= []) as unknown[];
  entries.push(entry);
}

/** The same record, for what a test puts in or calls. */
export function records(): Record<string, unknown> {
  return (globalThis.__rozider ??= {});
}

/** The text in the browser's own language. */
export function say(french: string, english: string): string {
  return locale().language === 'fr' ? french : english;
}

declare global {
  var __rozider: Record<string, unknown> | undefined;
}
