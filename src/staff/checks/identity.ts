import type { Read } from '../../shared/net/shapes';
import { record, text, textOrNull } from '../../shared/net/shapes';

/** What a member has sent to prove that a profile is theirs. */
export const Identity = record({
  nom: text,
  pseudo: text,
  profile_img: text,
  selfie: text,
  identity_card: text,
  /** The picture that was verified before, where only that has changed. */
  old_profile_img: textOrNull,
  birthdate: text,
  /** The username of who has brought them. */
  referInfos: textOrNull,
  referInfosID: textOrNull,
});
export type Identity = Read<typeof Identity>;
