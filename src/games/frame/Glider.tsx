import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useSignal } from '../../shared/basics/signal';
import type { GliderProps } from './Glider.types';
import { moved } from './Glider.types';
import { fieldSteps } from './steps';

/** As large as a cell, it follows the steps of the field without being drawn anew. */
export function Glider({ id, at, style, ...rest }: GliderProps) {
  const view = useRef<View>(null);
  const [start] = useState(() => ({ transform: moved(at.X, at.Y) }));
  useSignal(fieldSteps, ({ over, places }) => {
    const place = places[id];
    const element = view.current as unknown as HTMLElement | null;
    if (!place || !element) return;
    element.style.transition = `transform ${over}ms linear`;
    element.style.transform = moved(place.X, place.Y);
  });
  return <View ref={view} {...rest} style={[style, start]} />;
}
