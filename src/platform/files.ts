import { blobFile } from './blobFile';
import type { LocalFile } from './files.types';
import type { PatchesOf } from './filmNotes';

export type { LocalFile };

/** What a form takes for a file. */
export async function formFile({ uri, type }: LocalFile): Promise<Blob> {
  const content = await (await fetch(uri)).blob();
  return content.type === type ? content : new Blob([content], { type });
}

/** Fetches a file to keep it at hand; null when it can't be had. */
export async function download(address: string): Promise<LocalFile | null> {
  try {
    const answer = await fetch(address);
    return answer.ok ? blobFile(await answer.blob(), lastPart(address)) : null;
  } catch {
    return null;
  }
}

/** A copy with some of its bytes changed; null when the file can't be read. */
export async function changedCopy(
  file: LocalFile,
  patchesOf: PatchesOf,
): Promise<LocalFile | null> {
  try {
    const content = await formFile(file);
    const read = async (at: number, length: number) =>
      new Uint8Array(await content.slice(at, at + length).arrayBuffer());
    const parts: BlobPart[] = [];
    let done = 0;
    for (const { at, bytes } of await patchesOf(read, content.size)) {
      parts.push(content.slice(done, at), bytes);
      done = at + bytes.length;
    }
    return blobFile(new Blob([...parts, content.slice(done)], { type: file.type }), file.name);
  } catch {
    return null;
  }
}

/** How large a file is, in bytes, and its first twelve as letters; null when it can't be read. */
export async function glimpse(file: LocalFile): Promise<{ size: number; start: string } | null> {
  const content = await formFile(file).catch(() => null);
  if (!content) return null;
  const start = new Uint8Array(await content.slice(0, 12).arrayBuffer());
  return { size: content.size, start: String.fromCharCode(...start) };
}

export async function deleteFile({ uri }: Pick<LocalFile, 'uri'>): Promise<void> {
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri);
}

function lastPart(address: string): string {
  return new URL(address, location.href).pathname.split('/').pop() || 'file';
}
