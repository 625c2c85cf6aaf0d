import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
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
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    marginTop: 18,
    marginBottom: 10,
    paddingHorizontal: 16,
  },
});
