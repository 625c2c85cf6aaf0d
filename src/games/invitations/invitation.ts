import { sendToAll } from '../../shared/ask/appSocket';
import { postForm } from '../../shared/net/requests';
import { pushScreen } from '../../shared/open/navigation';
import type { GameInvitation } from '../../shared/state/main';
import { isKnown } from '../../shared/ui/games';
import { invitationBy } from '../handOver';
import { ownPlayer } from '../ownPlayer';
import { forgetFrom, parted } from './pending';

/** The member comes: the game's lobby opens, or the duel of polls. */
export function acceptInvitation(invitation: GameInvitation): void {
  const { game, idUserSession: idElseUser, pseudo, userProfileImg } = invitation;
  forgetFrom(idElseUser);
  parted.delete(idElseUser);
  if (game === 'poll_duo') {
    const other = { idUser: idElseUser, pseudo, profileImg: userProfileImg };
    pushScreen('PollsGame', { hasBeenInvited: true, other });
  } else if (isKnown(game)) {
    // The quiz itself comes from the host: by plain values a page that is loaded anew opens here again.
    const params = { typeContent: game, hasBeenInvited: true, idElseUser } as const;
    pushScreen('TovreGameInvit', params);
  }
}

/** The member doesn't come: who invited them hears it, and the service forgets the invitation. */
export function refuseInvitation(invitation: GameInvitation): void {
  const { game, idUserSession: idElseUser } = invitation;
  partFrom(idElseUser);
  forgetFrom(idElseUser);
  cancelInvitation(idElseUser, game);
}

/** The member doesn't come, or has left: by the app's own line, which keeps it until it is there. */
export function partFrom(idElseUser: string, isTold = false): void {
  parted.add(idElseUser);
  if (isTold) return;
  sendToAll('tovregame_user_invit', { data: invitationBy(ownPlayer(), idElseUser) });
}

/** By either of the two, whoever has invited the other. */
export function cancelInvitation(idElseUser: string, game: string): void {
  void postForm({
    path: '/app/games/tovregameActions.php',
    fields: { action: 'cancelInvit', idElseUser, game },
    unread: true,
  });
}
