import type { LocalFile } from './files.types';

export interface Shareable {
  /** Heading of the phone's sheet, where it has one. */
  title: string;
  message?: string;
  file?: LocalFile;
}
