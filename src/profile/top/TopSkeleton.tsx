import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { ContentSkeleton } from '../../content/ContentSkeleton';

/** A profile that is still to come. */
export function TopSkeleton() {
  return (
    <View aria-busy style={styles.page}>
      <Skeleton>
        <View style={styles.top}>
          <Bone width={100} height={100} />
          <View style={styles.right}>
            <Bone height={28} radius={7} />
            <Bone height={40} radius={15} />
          </View>
        </View>
        <View style={styles.about}>
          <Bone width="40%" height={20} />
          <Bone width="75%" />
          <Bone width="90%" />
        </View>
      </Skeleton>
      <ContentSkeleton />
      <ContentSkeleton />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  top: { ...inRow(14), padding: 16 },
  right: { flex: 1, gap: 16 },
  about: { gap: 12, paddingHorizontal: 16, paddingTop: 6, paddingBottom: 40 },
});
