import { File, FileMode, Paths } from 'expo-file-system';
import type { LocalFile } from './files.types';
import type { PatchesOf } from './filmNotes';
import { randomId } from './random';

export type { LocalFile };

export async function formFile({ uri, name, type }: LocalFile): Promise<Blob> {
  // React Native's forms read the file themselves.
  return { uri, name, type } as unknown as Blob;
}

export async function download(address: string): Promise<LocalFile | null> {
  const name = address.split(/[?#]/)[0]?.split('/').pop() || 'file';
  try {
    const file = freshFile(name);
    const { uri, type } = await File.downloadFileAsync(address, file);
    return { uri, name, type };
  } catch {
    return null;
  }
}

export async function changedCopy(
  file: LocalFile,
  patchesOf: PatchesOf,
): Promise<LocalFile | null> {
  const copy = freshFile(file.uri);
  try {
    await new File(file.uri).copy(copy);
    const content = copy.open(FileMode.ReadWrite);
    const read = (at: number, length: number) => {
      content.offset = at;
      return content.readBytes(length);
    };
    for (const { at, bytes } of await patchesOf(read, copy.size)) {
      content.offset = at;
      content.writeBytes(bytes);
    }
    content.close();
    return { ...file, uri: copy.uri };
  } catch {
    await deleteFile(copy);
    return null;
  }
}

export async function glimpse({ uri }: LocalFile): Promise<{ size: number; start: string } | null> {
  try {
    const file = new File(uri);
    const content = file.open(FileMode.ReadOnly);
    const start = String.fromCharCode(...content.readBytes(12));
    content.close();
    return { size: file.size, start };
  } catch {
    return null;
  }
}

export async function deleteFile({ uri }: Pick<LocalFile, 'uri'>): Promise<void> {
  try {
    new File(uri).delete();
  } catch {
    // Gone already, or never the app's to delete.
  }
}

/** One that nothing is in yet, with the ending of another. */
function freshFile(name: string): File {
  return new File(Paths.cache, randomId() + (/\.\w+$/.exec(name)?.[0] ?? ''));
}
