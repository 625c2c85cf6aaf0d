import { useState } from 'react';
import { useLoaded } from '../../shared/ask/useLoaded';
import type { Moment } from '../../shared/basics/freshness';
import { thisMoment } from '../../shared/basics/freshness';
import { useSignal } from '../../shared/basics/signal';
import { allBarred } from '../../shared/people/barred';
import { newsMissed } from '../../shared/state/signals';
import { useToldNews } from '../../shared/state/told';

/**
 * What can be done with a member depends on it wherever they are met. The first screen and the news
 * about the account go before it; with these it is asked for again as long as it couldn't be had.
 */
export default function Barred() {
  const [asked, ask] = useState<Moment | null>(null);
  const { status } = useLoaded({ ...allBarred, of: asked });
  useToldNews(
    () => true,
    () => {
      if (!asked || status === 'failed') ask(thisMoment());
    },
  );
  useSignal(newsMissed, () => ask(thisMoment()));
  return null;
}
