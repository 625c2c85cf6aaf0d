import type { TextStyle } from 'react-native';

/** Shows what is typed in capitals, whatever it is. */
export const inCapitals: TextStyle = { textTransform: 'uppercase' };
