import { afterFailure, startSending } from '../ask/sending';
import type { Upload } from '../net/requests';
import { errorOf, postUpload } from '../net/requests';
import { showToast } from '../ui/Toast';
import { Main } from '../words/common';
import { textsNow } from '../words/texts';
import type { UnsentMessage } from './unsent';

/**
 * Sends what is written in a place, and clears it once the service has it; undefined when it can't be,
 * which the member then knows. It never stands there twice: it can only have a higher id than the
 * `newest` there before.
 */
export async function sendUnsent<Data>(
  { message: { sending, sentAfter }, change, clear }: UnsentMessage,
  newest: () => Promise<number | undefined>,
  upload: (after: number) => Upload<Data> & Required<Pick<Upload<Data>, 'arrival'>>,
): Promise<Data | undefined> {
  if (sending) return undefined;
  const attempt = startSending(sentAfter);
  const { signal } = attempt.follow;
  const fail = (error: string) => {
    if (!signal.aborted) showToast(error || textsNow(Main).errorOccured);
    return undefined;
  };
  change({ sending: attempt });
  const after = sentAfter ?? (await newest());
  if (after === undefined || signal.aborted) {
    change({ sending: null });
    return fail('');
  }
  change({ sentAfter: after });
  const { arrival, ...form } = upload(after);
  const reply = await postUpload({
    ...form,
    ...attempt.follow,
    arrival: { ...arrival, unsure: attempt.again },
  });
  if (reply.outcome === 'done') {
    clear();
    return reply.data;
  }
  change({ sending: null, sentAfter: afterFailure({ ...attempt, after }, reply) });
  return fail(errorOf(reply));
}
