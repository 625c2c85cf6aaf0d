import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormScroll } from '../../shared/ui/FormScroll';
import { Text } from '../../shared/ui/Text';

interface StepProps {
  title: string;
  text: string;
  children: ReactNode;
}

/** One question on the way to a group. */
export function Step({ title, text, children }: StepProps) {
  return (
    <FormScroll contentContainerStyle={styles.page}>
      <View style={styles.head}>
        <Text size="screen" role="heading" center>
          {title}
        </Text>
        <Text color="quiet" center>
          {text}
        </Text>
      </View>
      {children}
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, paddingTop: 32, paddingBottom: 48, paddingHorizontal: 20 },
  head: { gap: 6 },
});
