import type { ViewProps } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

export { KeyboardProvider } from 'react-native-keyboard-controller';

export function KeyboardSpace(props: ViewProps) {
  return <KeyboardAvoidingView {...props} behavior="padding" automaticOffset />;
}
