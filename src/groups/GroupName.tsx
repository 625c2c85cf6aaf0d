import { StyleSheet, View } from 'react-native';
import { getMediaURL } from '../shared/net/medias';
import { Photo } from '../shared/ui/Photo';
import { Text } from '../shared/ui/Text';
import type { GroupInfo } from './records';

/** In the header: the group's picture and title. */
export function GroupName({ group: { icon, title } }: { group: GroupInfo }) {
  return (
    <View style={styles.row}>
      <Photo source={getMediaURL('contents/groups/groups_icon/', icon)} style={styles.icon} />
      <Text size="heading" role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: 40, height: 40, borderRadius: 20 },
  title: { flex: 1 },
});
