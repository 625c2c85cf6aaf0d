import { session } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { textsNow } from '../../shared/words/texts';
import { MissMisterHome } from './texts';

/** Who has voted for the member. */
export function openVoters(): void {
  pushScreen('UserShowContent', {
    of: session.idUserSession,
    title: textsNow(MissMisterHome).votedForMe,
    type: 'votesDavovidir',
  });
}
