import { strike } from '../../shared/ask/deal';
import { trade } from '../../shared/ask/trade';
import type { Fields, Reply } from '../../shared/net/requests';

/**
 * What staff do about a member happens once, however often it is sent: it goes by a key, as what is
 * bought does, and by that key a lost answer is looked for.
 */
export const once = trade;

/** The service's word for a case on which somebody else has decided. */
export const decidedByOthers = 409;

/** The service no longer has what was to be deleted: an earlier answer was lost, or somebody was faster. */
export const isGone = (code: number) => code === 404;

/** Nobody is asked for a photo while the one that they have sent waits to be looked at. */
export const photoWaits = 423;

export type Step = (signal?: AbortSignal) => Promise<Reply>;

export const step =
  (path: string, fields: Fields): Step =>
  (signal) =>
    strike({ path, fields }, () => Promise.resolve(false), signal).answer;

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
