import { useLife } from '../../shared/ask/useLife';
import { sendRequest } from '../../shared/ask/useRequest';
import { changeBalance } from '../../shared/state/balance';
import type { Answered, Party, PartyEvent } from './party';
import { rewards, step } from './party';
import { path } from './records';

export function useDailyParty() {
  return useLife<Party | null, PartyEvent, Answered>({ start: null, step, act: tellAnswer });
}

/** The party goes on meanwhile, whatever becomes of it. */
function tellAnswer({ question, choice }: Answered): void {
  const won = choice === question.goodAnswer ? rewards.doro : 0;
  sendRequest({
    path,
    fields: { type: 'setQ', value1: choice, value2: question.id },
    silent: true,
    now: () => changeBalance(won),
    // A missing answer says nothing: what was sent may have counted.
    onRefused: () => changeBalance(-won),
  });
}
