import type { Form, Reply } from '../net/requests';
import { postForm, repeatable } from '../net/requests';
import { duringStay } from '../net/session';
import { nextLine } from '../state/signals';

/**
 * Tells the service what the member has done and doesn't wait for. Without a line it is told on the next one, for as
 * long as they stay: it has to do no harm if it arrives twice.
 */
export async function untilTold<Data>(form: Form<Data>): Promise<Reply<Data>> {
  for (;;) {
    // A line that comes back while the last try still waits for an answer counts, too.
    const lineIsBack = nextLine();
    const reply = await postForm(repeatable(form));
    if (reply.outcome !== 'failed' || reply.isAnswered) return reply;
    await duringStay(lineIsBack);
  }
}
