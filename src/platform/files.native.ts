import { File, Paths } from 'expo-file-system';
import type { LocalFile } from './files.types';
import { randomId } from './random';

export type { LocalFile };

export async function formFile({ uri, name, type }: LocalFile): Promise<Blob> {
  // React Native's forms read the file themselves.
  return { uri, name, type } as unknown as Blob;
}

export async function download(address: string): Promise<LocalFile | null> {
  const name = address.split(/[?#]/)[0]?.split('/').pop() || 'file';
  const extension = /\.\w+$/.exec(name)?.[0] ?? '';
  try {
    const file = new File(Paths.cache, randomId() + extension);
    const { uri, type } = await File.downloadFileAsync(address, file);
    return { uri, name, type };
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
