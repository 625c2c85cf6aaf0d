import type { Ref } from 'react';
import type { ScrollViewProps } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import type { ScrollView } from './Scroll';

export function FormScroll({ ref, ...rest }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  return (
    <KeyboardAwareScrollView
      ref={ref as Ref<KeyboardAwareScrollViewRef>}
      keyboardShouldPersistTaps="handled"
      // A finger's room below the field, also for what may be wrong with it.
      bottomOffset={44}
      {...rest}
    />
  );
}
