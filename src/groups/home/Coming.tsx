import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { headerHeight } from '../../shared/ui/headerHeight';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';

/** A group that is still to come. */
export function Coming() {
  const { top } = useSafeAreaInsets();
  return (
    <View aria-busy style={[styles.page, { paddingTop: top + headerHeight }]}>
      <Skeleton style={styles.head}>
        <Bone width={120} height={120} />
        <Bone width="55%" height={22} />
        <Bone width="80%" />
      </Skeleton>
      <Skeleton style={styles.faces}>
        {Array.from({ length: 8 }, (_, place) => (
          <Bone key={place} width={50} height={50} />
        ))}
      </Skeleton>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  head: { alignItems: 'center', gap: 14 },
  faces: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    gap: 32,
    paddingVertical: 48,
    paddingHorizontal: 16,
  },
});
