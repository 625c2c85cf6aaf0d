import { useState } from 'react';
import { session } from '../../app/net/session';

const unsent = new Map<string, string>();

/** What a member was writing when its sheet closed is still there when it opens again. */
export function useUnsent(place: string): [text: string, write: (text: string) => void] {
  const [key] = useState(() => `${session.idUserSession} ${place}`);
  const [text, setText] = useState(() => unsent.get(key) ?? '');
  return [
    text,
    (next) => {
      setText(next);
      if (next) unsent.set(key, next);
      else unsent.delete(key);
    },
  ];
}
