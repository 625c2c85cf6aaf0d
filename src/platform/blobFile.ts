import type { LocalFile } from './files.types';

/** What a browser holds in memory, under an address of its own until `deleteFile`. */
export function blobFile(content: Blob, name: string): LocalFile {
  return { uri: URL.createObjectURL(content), name, type: content.type };
}
