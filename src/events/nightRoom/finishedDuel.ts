import { fromService } from '../../shared/state/mergeMessages';
import { sideOf } from './chat';
import type { DuelResult, Line, Self, Side } from './records';

/** What the room hears of a duel that the member has accepted. */
export function finishedDuel(me: Self, launched: Line, result: DuelResult): Line {
  const { gigs, idUserWinner, pseudoElseUser, insertID } = result;
  const own = sideOf(me);
  const { id_user, pseudo, profileImg, anonymous } = launched;
  const other: Side = { id_user, pseudo, profileImg, anonymous };
  const [winner, loser] = idUserWinner === me.id ? [own, other] : [other, own];
  return {
    ...own,
    ...fromService,
    id: insertID,
    type: 'finishDuel',
    message: [gigs, idUserWinner, pseudoElseUser, loser.id_user].join('|'),
    date: '1s',
    result: {
      id_user_launch: id_user,
      idUserWinner,
      gigs,
      idDuel: launched.id,
      userWinInfos: winner,
      userLoseInfos: loser,
    },
  };
}
