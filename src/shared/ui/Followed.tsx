import type { MouseEvent, PointerEvent } from 'react';
import { View } from 'react-native';
import type { Follow, FollowedProps } from './Followed.types';

/** Tells where a finger goes that has landed on it, also once it has left it. */
export function Followed({ onDown, onMove, onUp, onLost, disabled, ...rest }: FollowedProps) {
  const told = (tell: Follow) => (event: PointerEvent) => {
    if (event.currentTarget.hasPointerCapture(event.pointerId)) tell(event.clientX, event.clientY);
  };
  const touches = {
    // Whoever moves it neither holds nor presses the row that it lies on.
    onPointerDown(event: PointerEvent) {
      event.stopPropagation();
      if (disabled || !event.isPrimary) return;
      event.currentTarget.setPointerCapture(event.pointerId);
      onDown(event.clientX, event.clientY);
    },
    onClick: (event: MouseEvent) => event.stopPropagation(),
    onPointerMove: told(onMove),
    onPointerUp: told(onUp),
    onPointerCancel: told(onLost),
  };
  return <View {...rest} {...(touches as object)} />;
}
