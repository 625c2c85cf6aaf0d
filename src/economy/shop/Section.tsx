import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';

interface SectionProps {
  title: string;
  /** Opposite the title. */
  right?: ReactNode;
  children: ReactNode;
}

export function Section({ title, right, children }: SectionProps) {
  return (
    <>
      <View style={styles.head}>
        <Text size="heading" role="heading">
          {title}
        </Text>
        {right}
      </View>
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    ...inRow(8),
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 18,
    marginBottom: 10,
    paddingHorizontal: 16,
  },
});
