import { StyleSheet } from 'react-native';

/** Dims the whole table; what lies on it stands in the middle. */
export const veil = (color: string) =>
  ({
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color,
  }) as const;
