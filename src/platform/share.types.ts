import type { LocalFile } from './files.types';

export interface Shareable {
  /** Heading of the phone's sheet, where it has one. */
  title: string;
  message?: string;
  /** The address of a picture that goes with the words, where the phone's sheet takes both. */
  picture?: string;
  file?: LocalFile;
}
