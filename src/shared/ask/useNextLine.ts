import { use, useEffect, useEffectEvent, useState } from 'react';
import type { Moment } from '../basics/freshness';
import { thisMoment } from '../basics/freshness';
import { useSignal } from '../basics/signal';
import type { Reply } from '../net/requests';
import { newsMissed } from '../state/signals';
import { Covered } from '../ui/Motion.types';

/** When it was asked for, if nothing has answered: the next line may bring it. */
export const lostAt = (reply: Reply, askedAt: Moment): Moment | null =>
  reply.outcome === 'failed' && !reply.isAnswered ? askedAt : null;

/**
 * What is missing for want of an answer is asked for once more by itself when the line is back, as soon as the member
 * looks at it.
 */
export function useNextLine(missingSince: Moment | null, ask: () => void): void {
  const isCovered = use(Covered);
  // One that comes back while the request still waits for its answer counts, too.
  const [backAt, setBackAt] = useState<Moment | null>(null);
  useSignal(newsMissed, () => setBackAt(thisMoment()));
  const isBack = missingSince !== null && backAt !== null && missingSince < backAt;
  const isDue = isBack && !isCovered;
  const again = useEffectEvent(ask);
  useEffect(() => {
    if (isDue) again();
  }, [isDue]);
}
