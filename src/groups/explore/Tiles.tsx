import { StyleSheet, View } from 'react-native';
import type { LoadedState } from '../../shared/ask/useLoaded';
import { PagedList } from '../../shared/lists/PagedList';
import { inRows, wholeList } from '../../shared/lists/wholeList';
import { Bone, Shapes, Skeleton } from '../../shared/ui/Skeleton';
import type { StateViewProps } from '../../shared/ui/StateView';
import type { GroupTile } from '../records';
import { Tile } from './Tile';

interface TilesProps {
  groups: readonly GroupTile[];
  /** One tile a row in the place of two. */
  wide?: boolean;
  empty: StateViewProps;
  /** Where they come from. */
  of: Pick<LoadedState<unknown>, 'refreshing' | 'refresh'>;
}

/** All the groups of a list, as the service has chosen them. */
export function Tiles({ groups, wide = false, empty, of }: TilesProps) {
  return (
    <PagedList list={wholeList(inRows(groups, wide ? 1 : 2), of)} empty={empty} lead={12}>
      {(row) => (
        <View style={styles.row}>
          {row.map((group) => (
            <Tile key={group.id} group={group} />
          ))}
          {row.length === 1 && !wide && <View style={styles.gap} />}
        </View>
      )}
    </PagedList>
  );
}

/** Groups that are still to come. */
export function TilesComing() {
  return (
    <Shapes>
      <Skeleton style={[styles.row, styles.coming]}>
        <Bone height={170} radius={15} style={styles.gap} />
        <Bone height={170} radius={15} style={styles.gap} />
      </Skeleton>
    </Shapes>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  gap: { flex: 1 },
  coming: { paddingTop: 12, paddingBottom: 0 },
});
