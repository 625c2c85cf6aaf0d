import type { Fields, Reply } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';
import { isGone } from './useDecisions';

export type Step = (signal?: AbortSignal) => Promise<Reply>;

export const step =
  (path: string, fields: Fields): Step =>
  (signal) =>
    postForm({ path, fields, signal });

/**
 * Several requests that are one decision: one after the other, up to the first that fails. What
 * settles the case comes last, so that it waits until all is done; and all can be asked again: what is
 * gone by then counts as deleted.
 */
export async function carryOut(steps: readonly Step[], signal?: AbortSignal): Promise<Reply> {
  for (const next of steps) {
    const reply = await next(signal);
    const isDone = reply.outcome === 'done' || (reply.outcome === 'refused' && isGone(reply.code));
    if (!isDone) return reply;
  }
  return { outcome: 'done', data: null };
}
