import { StyleSheet, View } from 'react-native';
import { inRow } from '../shared/ui/inRow';
import { Text } from '../shared/ui/Text';
import { GroupPicture } from './GroupPicture';
import type { GroupInfo } from './records';

/** In the header: the group's picture and title. */
export function GroupName({ group: { icon, title } }: { group: GroupInfo }) {
  return (
    <View style={styles.row}>
      <GroupPicture icon={icon} size={40} />
      <Text size="heading" role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: inRow(10),
  title: { flex: 1 },
});
