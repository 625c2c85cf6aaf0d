import { useRef } from 'react';
import type { View } from 'react-native';
import { Followed } from './Followed';
import type { PulledProps } from './Pulled.types';

/** Follows a finger that taps on it or moves sideways; up and down it scrolls the page. */
export function Pulled({ onGrab, onPull, onDone, onLost, ...rest }: PulledProps) {
  const area = useRef<View>(null);
  const place = (x: number) => {
    const element = area.current as unknown as HTMLElement;
    return x - element.getBoundingClientRect().left;
  };
  return (
    <Followed
      {...rest}
      ref={area}
      onDown={(x) => onGrab(place(x))}
      onMove={(x) => onPull(place(x))}
      onUp={onDone}
      onLost={onLost}
    />
  );
}
