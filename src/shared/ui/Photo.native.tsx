import { useState } from 'react';
import { Bitmap } from '../../platform/Bitmap';
import { nextLine } from '../state/signals';
import type { PhotoProps } from './Photo.types';

/** A picture from the service or the phone. */
export function Photo({ onMissing, ...rest }: PhotoProps) {
  const [tries, setTries] = useState(0);
  return (
    <Bitmap
      key={tries}
      {...rest}
      onMissing={(isGone) => {
        onMissing?.(isGone);
        // A phone doesn't ask for it again by itself.
        if (!isGone) void nextLine().then(() => setTries(tries + 1));
      }}
    />
  );
}
