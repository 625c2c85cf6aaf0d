/** Knows the safe that is in use by its name; null: the phone's first. */
interface Safes {
  current(): Promise<string | null>;
  /** Puts another in its place. */
  replace(lost: string | null): Promise<void>;
}

/** A phone may be busy: what doesn't open now may do so a moment later. */
const pause = 3000;

/**
 * Some Androids lose the key to their safe, and with it what lies there: it can neither be read nor
 * written again. One that hasn't opened twice is given up for another.
 */
export async function inSafe<Result>(
  { current, replace }: Safes,
  act: (safe: string | null) => Promise<Result>,
): Promise<Result> {
  const safe = await current();
  try {
    return await act(safe);
  } catch {
    await new Promise((resolve) => setTimeout(resolve, pause));
  }
  try {
    return await act(safe);
  } catch {
    // Whoever else wanted in may have been here first.
    if ((await current()) === safe) await replace(safe);
    return act(await current());
  }
}
