import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '../ui/Skeleton';

/** Of messages that are still to come. */
const shapes = [
  { width: '52%', height: 41 },
  { width: '68%', height: 62, own: true },
  { width: '40%', height: 41 },
  { width: '61%', height: 62 },
  { width: '46%', height: 41, own: true },
  { width: '34%', height: 41 },
] as const;

/** A chat that opens: as its messages will stand, from the newest one up. */
export function ChatShapes() {
  return (
    <View aria-busy style={styles.page}>
      <Skeleton style={styles.messages}>
        {shapes.map((shape, place) => (
          <View key={place} style={[styles.message, 'own' in shape && styles.own]}>
            {!('own' in shape) && <Bone width={48} height={48} />}
            <Bone width={shape.width} height={shape.height} radius={20} />
          </View>
        ))}
      </Skeleton>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  messages: { gap: 17, paddingHorizontal: 12, paddingBottom: 25 },
  message: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  own: { justifyContent: 'flex-end' },
});
