import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';

/** A comment that is still to come. */
export function CommentSkeleton() {
  return (
    <Skeleton style={styles.row}>
      <Bone width={40} height={40} />
      <View style={styles.lines}>
        <Bone width="40%" />
        <Bone width="85%" />
        <Bone width={60} height={10} />
      </View>
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 15,
    height: 96,
    paddingTop: 16,
    paddingLeft: 24,
    paddingRight: 15,
  },
  lines: { flex: 1, gap: 10, paddingTop: 4 },
});
