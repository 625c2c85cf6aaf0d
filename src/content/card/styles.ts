import { StyleSheet } from 'react-native';

export const cardStyles = StyleSheet.create({
  card: {
    width: '95%',
    alignSelf: 'center',
    marginBottom: 12,
    paddingTop: 12,
    borderWidth: 1,
    borderRadius: 15,
  },
  bare: { borderColor: 'transparent', borderWidth: 0 },
  /** Below the words, in the same column. */
  body: { marginTop: 10, marginLeft: 70, marginRight: 15 },
});
