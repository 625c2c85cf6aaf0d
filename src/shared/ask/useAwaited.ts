import { useSignal } from '../basics/signal';
import { newsMissed, pushCame } from '../state/signals';

/**
 * For a page that shows what somebody else decides or does: it asks anew as a push of one of these kinds
 * comes, and after the app or its connection was away.
 */
export function useAwaited(kinds: readonly string[], renew: () => void): void {
  useSignal(newsMissed, renew);
  useSignal(pushCame, ({ type }) => {
    if (kinds.includes(type)) renew();
  });
}
