import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { column } from '../../shared/ui/column';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { OptionRow } from '../../shared/ui/OptionRow';

export type Way = readonly [icon: IconName, label: string, open: () => void];

/** Ways to further lists. */
export function Ways({ to }: { to: readonly Way[] }) {
  return (
    <ScrollView contentContainerStyle={styles.ways}>
      {to.map(([icon, label, open]) => (
        <OptionRow key={label} disc icon={icon} label={label} onPress={open} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ ways: { ...column, paddingHorizontal: 16, paddingBottom: 24 } });
