import { requireNativeModule } from 'expo';
import { Directory, File, Paths } from 'expo-file-system';
import { uptime } from './uptime';

const shelves = () => new Directory(Paths.document, 'kept');
const shelfOf = (owner: string) => new Directory(shelves(), encodeURIComponent(owner));
const known = new Map<string, string>();
/** The names of copies that this visit works with: an iPhone's are as old as what they were made from. */
const inUse = new Set<string>();
let latest: Promise<void> = Promise.resolve();

export async function keepFiles(owner: string, files: Record<string, string>): Promise<boolean> {
  const next = JSON.stringify(files);
  const isWanted = () => known.get(owner) === next;
  if (!isWanted()) {
    if (next === '{}') {
      await forgetFiles(owner);
      return true;
    }
    known.set(owner, next);
    // Others may be chosen, or all forgotten, while a film is copied.
    latest = latest.then(() => fill(owner, files, isWanted)).catch(() => {});
  }
  await latest;
  return isWanted();
}

/** A copy bears the name of its file: none is made twice, nor lost where that file has been cleared away. */
async function fill(
  owner: string,
  files: Record<string, string>,
  isWanted: () => boolean,
): Promise<void> {
  const shelf = shelfOf(owner);
  const stay = new Set<string>();
  let isFull = false;
  for (const [name, uri] of Object.entries(files)) {
    if (!isWanted()) return;
    const file = new File(uri);
    const copy = new File(
      shelf,
      file.name.startsWith(`${name}.`) ? file.name : `${name}.${file.name}`,
    );
    stay.add(copy.name);
    try {
      shelf.create({ intermediates: true, idempotent: true });
      stayHere(shelves());
      if (file.exists && copy.size !== file.size) await file.copy(copy, { overwrite: true });
    } catch {
      isFull = true;
      remove(copy);
    }
  }
  if (!isWanted()) return;
  if (isFull) known.delete(owner);
  if (shelf.exists) shelf.list().forEach((file) => stay.has(file.name) || remove(file));
}

export async function keptFiles(owner: string): Promise<Record<string, string>> {
  const files: Record<string, string> = {};
  await latest;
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
  inUse.clear();
  remove(shelves());
  clearCopies(Infinity);
}

export function clearOldCopies(): void {
  const clear = () => clearCopies(uptime() - week);
  // The first screen needn't wait for it.
  setTimeout(() => (latest = latest.then(clear)), 5000);
}

/** Where packages put them, or beside these folders. */
const copies = [
  'Audio',
  'Camera',
  'DocumentPicker',
  'ExpoAudio',
  'ImageManipulator',
  'ImagePicker',
];
/**
 * So they are all named, also after a while on a shelf; a film that an iPhone has made smaller bears two more
 * numbers. Other packages keep their own files beside them.
 */
const drawn = /^(\w+\.)*(recording-)?[\da-f-]{32,36}(-\d+-[\da-f]{16})?(\.|$)/i;
const week = 7 * 24 * 60 * 60 * 1000;

/** Those from before that moment. */
function clearCopies(moment: number): void {
  for (const name of ['', ...copies]) {
    for (const file of listed(new Directory(Paths.cache, name))) {
      if (!(file instanceof File) || !drawn.test(file.name)) continue;
      if ((file.modificationTime ?? 0) < moment && !inUse.has(file.name)) remove(file);
    }
  }
}

function listed(folder: Directory): (Directory | File)[] {
  try {
    return folder.list();
  } catch {
    // Nothing has been put there yet.
    return [];
  }
}

/** An iPhone's backup takes along whatever isn't left out of it. */
function stayHere(directory: Directory): void {
  if (process.env.EXPO_OS !== 'ios') return;
  requireNativeModule<{ leaveOut(address: string): void }>('Backup').leaveOut(directory.uri);
}

/**
 * A copy beside the shelf, which is cleared as soon as somebody sends what lies there. An earlier visit
 * may have made it: one of a film for each would fill the phone.
 */
async function atHand(file: File): Promise<string> {
  const there = new File(Paths.cache, file.name);
  inUse.add(there.name);
  if (there.size !== file.size) await file.copy(there, { overwrite: true });
  return there.uri;
}

function remove(entry: Directory | File): void {
  try {
    if (entry.exists) entry.delete();
  } catch {
    // The phone has them in use. Without the words beside them nobody finds them again.
  }
}
