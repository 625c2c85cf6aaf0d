import { useState } from 'react';
import { session } from '../shared/net/session';

const unsent = new Map<string, string>();

/**
 * What a member was writing when its sheet closed is still there when it opens again, until it has
 * been sent and is to be forgotten. `start` is a text to change.
 */
export function useUnsent(
  place: string,
  start = '',
): [text: string, write: (text: string) => void, forget: () => void] {
  const [key] = useState(() => `${session.idUserSession} ${place}`);
  const [text, setText] = useState(() => unsent.get(key) ?? start);
  const forget = () => void unsent.delete(key);
  return [
    text,
    (next) => {
      setText(next);
      if (next === start) forget();
      else unsent.set(key, next);
    },
    forget,
  ];
}
