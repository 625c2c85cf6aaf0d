import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from './Spinner';

/** In the place of what is nearly always there at once: only a slow line shows that it is on its way. */
export function LateSpinner() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const wait = setTimeout(setIsLate, 400, true);
    return () => clearTimeout(wait);
  }, []);
  return (
    isLate && (
      <View style={styles.place}>
        <Spinner />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
