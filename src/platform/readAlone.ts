/** An iPhone reads each text and picture by itself, Android what they stand on as a whole. */
export const isReadAlone = process.env.EXPO_OS === 'ios';
