import { useLeaveGuard } from '../open/useLeaveGuard';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { ask } from './Dialog';

interface Question {
  title: string;
  /** What leaving costs. */
  text: string;
  /** Whoever stays presses this: "Annuler", unless said. */
  stay?: string;
}

/**
 * Whoever is about to leave the screen is asked whether they mean it; null lets them go. The result
 * leaves without asking.
 */
export function useAskToLeave(question: Question | null): () => void {
  const { leave, cancel } = useTexts(Main);
  async function hold({ stay = cancel, ...asked }: Question, go: () => void) {
    const look = { icon: 'exit-to-app', danger: true } as const;
    if ((await ask({ ...asked, ...look, buttons: [leave, stay] })) === 0) go();
  }
  return useLeaveGuard(question && ((go) => void hold(question, go)), false);
}
