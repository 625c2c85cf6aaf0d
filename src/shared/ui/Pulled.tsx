import { useRef } from 'react';
import { View } from 'react-native';
import type { PulledProps } from './Pulled.types';

/** Follows a finger that taps on it or moves sideways. */
export function Pulled({ onGrab, onPull, onDone, onLost, disabled, ...rest }: PulledProps) {
  const left = useRef(0);
  return (
    <View
      {...rest}
      // Whoever moves it doesn't hold the row that it lies on.
      onPointerDown={(event) => event.stopPropagation()}
      {...(!disabled && {
        onStartShouldSetResponder: () => true,
        onMoveShouldSetResponder: () => true,
        onResponderTerminationRequest: () => false,
        onResponderGrant({ nativeEvent: { pageX, locationX } }) {
          left.current = pageX - locationX;
          onGrab(locationX);
        },
        onResponderMove: ({ nativeEvent }) => onPull(nativeEvent.pageX - left.current),
        onResponderRelease: onDone,
        onResponderTerminate: onLost,
      })}
    />
  );
}
