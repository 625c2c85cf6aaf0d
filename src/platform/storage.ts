/** What the device keeps from one visit to the next: texts under short names. */

const kept = openStorage();

export async function readText(key: string): Promise<string | null> {
  return kept.getItem(key);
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
  const keys = Array.from({ length: kept.length }, (_, index) => kept.key(index) ?? '');
  await removeTexts(...keys.filter((key) => key !== 'deviceID' && !except.includes(key)));
}

/** Tells which text another tab has written or removed; null: all of them. */
export function watchTexts(listener: (key: string | null) => void): void {
  addEventListener('storage', ({ key, storageArea }) => {
    if (storageArea === kept) listener(key);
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
