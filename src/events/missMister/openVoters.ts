import { session } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';

/** Who has voted for the member. */
export function openVoters(): void {
  pushScreen('UserShowContent', {
    of: session.idUserSession,
    title: 'Ayant voté pour moi au DavovIdir',
    type: 'votesDavovidir',
  });
}
