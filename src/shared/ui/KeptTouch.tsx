import { Pressable, StyleSheet } from 'react-native';

/**
 * Lies on a button that can't be pressed for now, as while it waits for an answer: such a one lets
 * touches through, and an impatient finger would press the row that it stands on.
 */
export const KeptTouch = () => (
  <Pressable aria-hidden accessible={false} focusable={false} style={styles.cover} />
);

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, cursor: 'auto' } });
