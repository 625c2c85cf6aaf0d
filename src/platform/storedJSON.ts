import { readText, removeTexts } from './storage';

/** A stored record or list; one that can't be read counts as absent, and is. */
export async function readJSON(key: string): Promise<unknown> {
  const text = await readText(key);
  if (text === null) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    await removeTexts(key);
    return undefined;
  }
}
