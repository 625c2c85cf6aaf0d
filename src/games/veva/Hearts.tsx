import { StyleSheet, View } from 'react-native';
import { Picture } from '../../shared/ui/pictures/Picture';

/** A full one for each life left, of three. */
export function Hearts({ lives, size }: { lives: number; size: number }) {
  return (
    <View style={styles.hearts}>
      {[1, 2, 3].map((heart) => (
        <Picture
          key={heart}
          name={heart <= lives ? 'Tovregame/veva/fullHeart' : 'Tovregame/veva/heart'}
          color="white"
          size={size}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ hearts: { flexDirection: 'row', gap: 1 } });
