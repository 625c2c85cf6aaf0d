import { pushScreen } from '../../shared/open/navigation';

/** Somebody to write to, as lists bring them. */
interface Correspondent {
  id: string;
  pseudo: string;
  profile_img: string;
}

export function openConversation({ id, pseudo, profile_img }: Correspondent): void {
  pushScreen('MessagesContent', {
    idElseUser: id,
    profileImg: profile_img,
    pseudoElseUser: pseudo,
  });
}
