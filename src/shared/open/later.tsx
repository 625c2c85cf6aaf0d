import type { ComponentType, ReactElement } from 'react';
import { useEffect, useEffectEvent, useState } from 'react';
import { fetchCode } from './fetchCode';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** A component whose code is fetched when it is first drawn; until then there is nothing. */
export function later<Props extends object>(load: Load<Props>): ComponentType<Props> {
  return function Later(props) {
    return useLater(load, props);
  };
}

const fetched = new Map<unknown, unknown>();

/** Fetches what will be wanted soon: it is then drawn at once. */
export async function fetchSoon<Props>(load: Load<Props>): Promise<void> {
  // What can't be had now is asked for again where it is drawn.
  await load().then(
    (code) => fetched.set(load, code.default),
    () => {},
  );
}

/**
 * Draws what `load` fetches as soon as it is there. By `lazy` it would come a third of a second
 * later, for which React waits.
 */
export function useLater<Props extends object>(
  load: Load<Props>,
  props: Props,
  onLost?: () => void,
): ReactElement | undefined {
  const [Body, setBody] = useState(() => fetched.get(load) as ComponentType<Props> | undefined);
  const lose = useEffectEvent(() => onLost?.());
  // Drawn again after a failure, it asks again.
  useEffect(() => {
    if (Body) return;
    fetchCode(load).then((code) => {
      fetched.set(load, code.default);
      setBody(() => code.default);
    }, lose);
  });
  return Body && <Body {...props} />;
}
