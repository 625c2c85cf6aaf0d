import { platform } from '../../platform/device';
import type { LocalFile } from '../../platform/files';

export function isVideo({ type }: Pick<LocalFile, 'type'>): boolean {
  return type.startsWith('video');
}

/** A voice clip as contents, comments and rooms take it, whatever the device calls its file. */
export function voiceFile({ uri }: Pick<LocalFile, 'uri'>): LocalFile {
  return { uri, name: '.mp3', type: 'audio/*' };
}

/** The same for conversations, groups and profiles, which tell the systems apart. */
export function systemVoice(file: Pick<LocalFile, 'uri'>, folder = ''): LocalFile {
  const ending = platform === 'ios' ? '.m4a' : '.mp3';
  return { ...voiceFile(file), name: folder + ending };
}
