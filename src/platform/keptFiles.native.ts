import { Directory, File, Paths } from 'expo-file-system';
import { randomId } from './random';

const shelves = () => new Directory(Paths.document, 'kept');
const shelfOf = (owner: string) => new Directory(shelves(), encodeURIComponent(owner));
const known = new Map<string, string>();

export async function keepFiles(owner: string, files: Record<string, string>): Promise<void> {
  const next = JSON.stringify(files);
  if (known.get(owner) === next) return;
  known.set(owner, next);
  const shelf = shelfOf(owner);
  const wanted = Object.values(files);
  try {
    shelf.create({ intermediates: true, idempotent: true });
    // Some may lie there already, where `keptFiles` has found them.
    const before = shelf.list();
    for (const [name, uri] of Object.entries(files)) {
      if (before.some((file) => file.uri === uri)) continue;
      const source = new File(uri);
      await source.copy(new File(shelf, `${name}.${randomId(4)}${source.extension}`));
    }
    before.filter(({ uri }) => !wanted.includes(uri)).forEach((file) => file.delete());
  } catch {
    // The phone has no room for them.
    known.delete(owner);
  }
}

export async function keptFiles(owner: string): Promise<Record<string, string>> {
  const shelf = shelfOf(owner);
  if (!shelf.exists) return {};
  return Object.fromEntries(shelf.list().map(({ name, uri }) => [name.split('.')[0], uri]));
}

export async function forgetFiles(owner: string): Promise<void> {
  known.delete(owner);
  remove(shelfOf(owner));
}

export async function forgetAllFiles(): Promise<void> {
  known.clear();
  remove(shelves());
}

function remove(directory: Directory): void {
  if (directory.exists) directory.delete();
}
