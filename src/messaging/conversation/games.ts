import { pushScreen } from '../../shared/open/navigation';
import type { Talk } from './talk';

/** A duel of polls against the other member. */
export function playPolls({ other, pseudo }: Talk, picture: string): void {
  pushScreen('PollsGame', {
    other: { idUser: other, profileImg: picture, pseudo },
  });
}
