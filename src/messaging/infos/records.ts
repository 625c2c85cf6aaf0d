import type { Read } from '../../shared/net/shapes';
import { flag, id, kind, list, nameText, number, record, text } from '../../shared/net/shapes';

/** A photo's file, or the address of a video's folder. */
const SharedMedia = record({ id, type: kind('image', 'video'), source: text });
export type SharedMedia = Read<typeof SharedMedia>;

const Infos = record({
  profileImg: text,
  nameUser: nameText,
  pseudoUser: text,
  nbMessages: number,
  /** The member is told of new messages. */
  contentNotifications: flag,
  medias: list(SharedMedia),
});
export type Infos = Read<typeof Infos>;

export const Loaded = record({ infos: Infos });
