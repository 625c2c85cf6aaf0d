import type { TextStyle } from 'react-native';

/** A phone would put them into the text itself, and so into what is sent: it shows what was typed. */
export const inCapitals: TextStyle = {};
