import { requireNativeModule } from 'expo';
import { Directory, File, Paths } from 'expo-file-system';
import { randomId } from './random';

const shelves = () => new Directory(Paths.document, 'kept');
const shelfOf = (owner: string) => new Directory(shelves(), encodeURIComponent(owner));
const known = new Map<string, string>();

export async function keepFiles(owner: string, files: Record<string, string>): Promise<void> {
  const next = JSON.stringify(files);
  if (known.get(owner) === next) return;
  if (next === '{}') return forgetFiles(owner);
  known.set(owner, next);
  const shelf = shelfOf(owner);
  try {
    shelf.create({ intermediates: true, idempotent: true });
    stayHere(shelves());
    const before = shelf.list();
    const made: File[] = [];
    for (const [name, uri] of Object.entries(files)) {
      made.push(new File(await copy(new File(uri), shelf, `${name}.`)));
    }
    // Others may have been chosen while a film was copied.
    (known.get(owner) === next ? before : made).forEach((file) => file.delete());
  } catch {
    // The phone has no room for them.
    known.delete(owner);
  }
}

export async function keptFiles(owner: string): Promise<Record<string, string>> {
  const files: Record<string, string> = {};
  try {
    const shelf = shelfOf(owner);
    for (const file of shelf.exists ? shelf.list() : []) {
      if (!(file instanceof File)) continue;
      files[file.name.split('.')[0]!] = await atHand(file).catch(() => file.uri);
    }
    known.set(owner, JSON.stringify(files));
  } catch {
    // There are none.
  }
  return files;
}

export async function forgetFiles(owner: string): Promise<void> {
  known.delete(owner);
  remove(shelfOf(owner));
}

export async function forgetAllFiles(): Promise<void> {
  known.clear();
  remove(shelves());
}

/** An iPhone's backup takes along whatever isn't left out of it. */
function stayHere(directory: Directory): void {
  if (process.env.EXPO_OS !== 'ios') return;
  requireNativeModule<{ leaveOut(address: string): void }>('Backup').leaveOut(directory.uri);
}

/** Tells where the copy lies. */
async function copy(file: File, to: Directory, name: string): Promise<string> {
  const there = new File(to, name + randomId() + file.extension);
  await file.copy(there);
  return there.uri;
}

/**
 * A copy beside the shelf, which is cleared as soon as somebody sends what lies there. An earlier visit
 * may have made it: one of a film for each would fill the phone.
 */
async function atHand(file: File): Promise<string> {
  const there = new File(Paths.cache, file.name);
  if (there.size !== file.size) await file.copy(there, { overwrite: true });
  return there.uri;
}

function remove(directory: Directory): void {
  try {
    if (directory.exists) directory.delete();
  } catch {
    // The phone has them in use. Without the words beside them nobody finds them again.
  }
}
