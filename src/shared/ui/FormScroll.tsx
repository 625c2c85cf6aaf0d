import type { Ref } from 'react';
import type { ScrollViewProps } from 'react-native';
import { StyleSheet } from 'react-native';
import { ScrollView } from './Scroll';
import { KeyboardSpace } from './KeyboardSpace';

/** A page of fields that scrolls: the one being filled in stays in sight above the keyboard. */
export function FormScroll(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  return (
    <KeyboardSpace style={styles.fill}>
      <ScrollView {...props} />
    </KeyboardSpace>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
