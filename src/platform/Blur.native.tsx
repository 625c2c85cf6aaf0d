import { BlurView } from 'expo-blur';
import type { ViewProps } from 'react-native';

export function Blur(props: ViewProps) {
  return <BlurView {...props} intensity={30} />;
}
