import type { LocalFile } from '../../platform/files';

export function isVideo({ type }: Pick<LocalFile, 'type'>): boolean {
  return type.startsWith('video');
}

/** A voice clip as every part of the service takes it, whatever the device calls its file. */
export function voiceFile({ uri }: Pick<LocalFile, 'uri'>): LocalFile {
  return { uri, name: '.mp3', type: 'audio/*' };
}
