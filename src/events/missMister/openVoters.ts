import { pushScreen } from '../../shared/open/navigation';
import { textsNow } from '../../shared/words/texts';
import { MissMisterHome } from './texts';

/** Who has voted for the member. */
export function openVoters(): void {
  pushScreen('UserShowContent', {
    of: 0,
    title: textsNow(MissMisterHome).votedForMe,
    type: 'votesDavovidir',
  });
}
