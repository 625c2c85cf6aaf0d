/**
 * Files that stay on the device from one visit to the next: what members have chosen or recorded and
 * not sent yet. They lie together under the name of what they belong to. A browser without room for
 * them, or that keeps nothing for this site, has none.
 */

/** What was kept last: a film isn't written anew for every word beside it. */
const known = new Map<string, string>();

/**
 * Keeps what is found at these addresses, each under its name, and nothing else for the owner; false when
 * there is no room for all of it.
 */
export async function keepFiles(owner: string, files: Record<string, string>): Promise<boolean> {
  const next = JSON.stringify(files);
  if (known.get(owner) === next) return true;
  await forgetFiles(owner);
  known.set(owner, next);
  if (next === '{}') return true;
  try {
    const shelf = await caches.open(owner);
    for (const [name, uri] of Object.entries(files)) await shelf.put(name, await fetch(uri));
    return true;
  } catch {
    await forgetFiles(owner);
    return false;
  }
}

/** Where they can be read during this visit, by their names. */
export async function keptFiles(owner: string): Promise<Record<string, string>> {
  const files: Record<string, string> = {};
  try {
    const shelf = await caches.open(owner);
    for (const request of await shelf.keys()) {
      const content = await (await shelf.match(request))!.blob();
      files[request.url.split('/').pop()!] = URL.createObjectURL(content);
    }
    known.set(owner, JSON.stringify(files));
  } catch {
    // There are none.
  }
  return files;
}

export async function forgetFiles(owner: string): Promise<void> {
  known.delete(owner);
  await globalThis.caches?.delete(owner).catch(() => {});
}

/** Those of all owners. */
export async function forgetAllFiles(): Promise<void> {
  const owners = await globalThis.caches?.keys().catch(() => []);
  await Promise.all((owners ?? []).map(forgetFiles));
}

/**
 * For phones, as the app starts. Whatever takes, chooses or changes a file there leaves a copy of it, which a
 * phone clears away only once it is full. Those of the last days may still be wanted.
 */
export function clearOldCopies(): void {}
