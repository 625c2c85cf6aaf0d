import type { ComponentType } from 'react';
import { useEffect, useState } from 'react';

/**
 * A component whose code is fetched when it is first drawn; until then there is nothing. Unlike
 * `lazy`, after which React waits for a third of a second, it shows as soon as it is there.
 */
export function later<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
): ComponentType<Props> {
  let fetched: ComponentType<Props> | undefined;
  return function Later(props) {
    const [Body, setBody] = useState(() => fetched);
    // Drawn again after a failure, it asks again.
    useEffect(() => {
      if (Body) return;
      load().then(
        (code) => {
          fetched = code.default;
          setBody(() => code.default);
        },
        () => {},
      );
    });
    return Body && <Body {...props} />;
  };
}
