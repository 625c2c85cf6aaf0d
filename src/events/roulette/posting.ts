import { errorOf, postForm } from '../../shared/net/requests';
import type { Placement } from './rules';
import { staked } from './rules';

interface Sent {
  bet: readonly Placement[];
  spin: string | null;
}

/** The service won't have it; the one before stands. */
type Refused = (accepted: readonly Placement[], error: string) => void;

/** How long to wait after an answer that didn't come. */
const pause = 700;

/**
 * Sends the whole bet after each change, one at a time and always the latest, so that an older one
 * never arrives last. What isn't answered is sent again: it stands there once all the same.
 */
export function betPost() {
  let wanted: Sent | null = null;
  let isSending = false;
  let accepted: readonly Placement[] = [];
  let spin: string | null = null;
  let refuse: Refused = () => {};

  async function send(): Promise<void> {
    isSending = true;
    while (wanted) {
      const sent: Sent = wanted;
      const reply = await postForm({
        path: '/app/events/rouletteActions.php',
        fields: {
          action: 'setGigsCurrent',
          gigs: staked(sent.bet),
          placements: sent.bet,
          spin: sent.spin ?? undefined,
        },
        unread: true,
        timeout: 5000,
      });
      const isLatest = wanted === sent;
      if (reply.outcome === 'done') accepted = sent.bet;
      if (reply.outcome === 'failed') await new Promise((resolve) => setTimeout(resolve, pause));
      else if (isLatest) wanted = null;
      if (reply.outcome === 'refused' && isLatest) refuse(accepted, errorOf(reply));
    }
    isSending = false;
  }

  return {
    post(next: Sent, onRefused: Refused) {
      refuse = onRefused;
      if (next.spin !== spin) accepted = [];
      spin = next.spin;
      wanted = next;
      if (!isSending) void send();
    },
    /** The bets are closed. */
    stop() {
      wanted = null;
      accepted = [];
    },
  };
}
