import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { announce } from '../../platform/announce';

/**
 * Those who listen to the screen hear `words` whenever `news` have become others while it is in front: what no
 * `status` says, because it doesn't stand there as it is to be heard.
 */
export function useHeard(
  news: string | number | undefined,
  words: () => string | null | undefined | false,
): void {
  const isInFront = useIsFocused();
  const known = useRef(news);
  const tell = useEffectEvent(() => {
    if (news === known.current) return;
    known.current = news;
    const said = words();
    if (said && isInFront) announce(said, false);
  });
  useEffect(() => tell(), [news]);
}
