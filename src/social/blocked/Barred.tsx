import { useState } from 'react';
import { useLoaded } from '../../shared/ask/useLoaded';
import type { Moment } from '../../shared/basics/freshness';
import { thisMoment } from '../../shared/basics/freshness';
import { allBarred } from '../../shared/people/barred';
import { useToldNews } from '../../shared/state/told';

/**
 * What can be done with a member depends on it wherever they are met. It is asked for with the news about
 * the account: whom the member blocks on one device doesn't reach them on another one, either.
 */
export default function Barred() {
  const [asked, ask] = useState<Moment | null>(null);
  useLoaded({ ...allBarred, of: asked });
  useToldNews(
    () => true,
    () => ask(thisMoment()),
  );
  return null;
}
