import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';

interface SectionProps {
  title: string;
  /** Leads to more of it. */
  link?: string;
  onLink?: () => void;
  /** In place of the link. */
  right?: ReactNode;
}

/** The heading of what stands below it. */
export function Section({ title, link, onLink, right }: SectionProps) {
  return (
    <View style={styles.row}>
      <Text size="heading" role="heading" style={styles.title}>
        {title}
      </Text>
      {right}
      {link && onLink && (
        <Touchable accessibilityLabel={`${link}, ${title}`} style={styles.link} onPress={onLink}>
          <Text size="counter" weight="semi" color="link">
            {link}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 44, marginTop: 12, paddingLeft: 16 },
  title: { flex: 1 },
  link: { height: 44, paddingHorizontal: 16, justifyContent: 'center' },
});
