/** What the device keeps from one visit to the next: texts under short names. */

const kept = openStorage();

export async function readText(key: string): Promise<string | null> {
  return kept.getItem(key);
}

/** Those whose names are told by this. */
export async function readTexts(named: RegExp): Promise<Record<string, string>> {
  const keys = keptKeys().filter((key) => named.test(key));
  return Object.fromEntries(keys.map((key) => [key, kept.getItem(key) ?? '']));
}

/** Writes all of them or none; false when they can't be kept. */
export async function writeTexts(texts: Record<string, string>): Promise<boolean> {
  const former = Object.keys(texts).map((key) => [key, kept.getItem(key)] as const);
  try {
    Object.entries(texts).forEach(([key, text]) => kept.setItem(key, text));
    return true;
  } catch {
    former.forEach(([key]) => kept.removeItem(key));
    former.forEach(([key, text]) => text !== null && kept.setItem(key, text));
    return false;
  }
}

export async function removeTexts(...keys: string[]): Promise<void> {
  keys.forEach((key) => kept.removeItem(key));
}

/** Forgets everything but what is named, and the device's own id. */
export async function clearTexts(...except: string[]): Promise<void> {
  await removeTexts(...keptKeys().filter((key) => key !== 'deviceID' && !except.includes(key)));
}

const keptKeys = () => Array.from({ length: kept.length }, (_, index) => kept.key(index) ?? '');

/** Tells which text another tab has written, or removed (`now` is null), and how it was; null: all of them. */
export function watchTexts(
  listener: (key: string | null, now: string | null, before: string | null) => void,
): void {
  addEventListener('storage', ({ key, storageArea, newValue, oldValue }) => {
    if (storageArea === kept) listener(key, newValue, oldValue);
  });
}

/** A browser that keeps nothing for this site still does so for the length of the visit. */
function openStorage(): Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'> {
  try {
    return localStorage;
  } catch {
    const texts = new Map<string, string>();
    return {
      getItem: (key) => texts.get(key) ?? null,
      setItem: (key, text) => void texts.set(key, text),
      removeItem: (key) => void texts.delete(key),
      key: (index) => [...texts.keys()][index] ?? null,
      get length() {
        return texts.size;
      },
    };
  }
}
