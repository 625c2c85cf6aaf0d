import type { ViewProps } from 'react-native';
import { ScrollView, StyleSheet } from 'react-native';

export function Overflow({ style, ...rest }: ViewProps) {
  return (
    <ScrollView
      {...rest}
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      style={styles.overflow}
      contentContainerStyle={style}
    />
  );
}

const styles = StyleSheet.create({ overflow: { flexGrow: 0 } });
