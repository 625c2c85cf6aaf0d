import type { TouchableProps } from './Touchable';

export type SqueezeProps = Omit<TouchableProps, 'activeOpacity'>;
