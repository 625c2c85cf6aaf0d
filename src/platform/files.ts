import { blobFile } from './blobFile';
import type { LocalFile } from './files.types';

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

export async function deleteFile({ uri }: Pick<LocalFile, 'uri'>): Promise<void> {
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri);
}

function lastPart(address: string): string {
  return new URL(address, location.href).pathname.split('/').pop() || 'file';
}
