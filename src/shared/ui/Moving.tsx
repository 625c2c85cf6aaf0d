import type { ViewStyle } from 'react-native';
import { View } from 'react-native';
import { wantsCalm } from '../../platform/reducedMotion';
import type { MovingProps } from './Moving.types';
import { paces } from './Moving.types';

/** A view that glides to its new style when the style changes, without work for the script. */
export function Moving({ over, pace = 'soft', style, ...rest }: MovingProps) {
  const motion = {
    transitionProperty: wantsCalm() ? 'opacity' : 'opacity, transform, width, height',
    transitionDuration: `${over}ms`,
    transitionTimingFunction: `cubic-bezier(${paces[pace].join(',')})`,
  } as ViewStyle;
  return <View {...rest} style={[style, over > 0 && motion]} />;
}
