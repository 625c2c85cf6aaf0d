import type { GestureResponderEvent } from 'react-native';
import { View } from 'react-native';
import type { Follow, FollowedProps } from './Followed.types';

export function Followed({ onDown, onMove, onUp, onLost, disabled, ...rest }: FollowedProps) {
  const told =
    (tell: Follow) =>
    ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
      tell(pageX, pageY);
  return (
    <View
      {...rest}
      onStartShouldSetResponder={() => !disabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={told(onDown)}
      onResponderMove={told(onMove)}
      onResponderRelease={onUp}
      onResponderTerminate={onLost}
    />
  );
}
