import { BlurView } from 'expo-blur';
import type { ViewProps } from 'react-native';

/** Whether anything is blurred: where nothing is, words need a ground that hides what lies below. */
export const blurs: boolean = true;

export function Blur(props: ViewProps) {
  return <BlurView {...props} intensity={30} />;
}
