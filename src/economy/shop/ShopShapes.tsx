import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';

/** The shop while it is on its way. */
export function ShopShapes() {
  const shade = { backgroundColor: 'rgba(255,255,255,.14)' };
  const tiles = (height: number) => (
    <View style={styles.tiles}>
      {[0, 1, 2].map((place) => (
        <Bone key={place} height={height} radius={15} style={[styles.tile, shade]} />
      ))}
    </View>
  );
  return (
    <Skeleton style={styles.page}>
      <View style={styles.purse}>
        <Bone width={56} height={56} style={shade} />
        <Bone width={110} height={34} style={shade} />
      </View>
      {tiles(104)}
      {tiles(176)}
      {tiles(86)}
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16 },
  purse: { ...inRow(12), height: 76 },
  tiles: { flexDirection: 'row', gap: 8, marginTop: 50 },
  tile: { flex: 1 },
});
