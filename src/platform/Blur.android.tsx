import { View } from 'react-native';

/** Android only blurs at the price of a second drawing of the whole screen: the ground is enough. */
export { View as Blur };
export const blurs = false;
