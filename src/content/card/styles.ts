import { fonts, sizes } from '../../shared/ui/Text';
import { themed } from '../../shared/ui/themed';

/** What cards of several kinds share. */
export const cardLook = themed((colors) => ({
  card: {
    width: '95%',
    marginHorizontal: 'auto',
    marginBottom: 12,
    paddingTop: 12,
    borderWidth: 1,
    borderRadius: 15,
    backgroundColor: colors.backgroundContent,
    borderColor: colors.borderColor,
    boxShadow: colors.cardShadow,
  },
  /** At the head of its own page, and in a sheet. */
  bare: { borderColor: 'transparent', borderWidth: 0, boxShadow: 'none' },
  /** Below the words, in the same column. */
  body: { marginTop: 10, marginLeft: 70, marginRight: 15 },

  names: { flexDirection: 'row', alignItems: 'baseline', gap: 5, minHeight: 20, zIndex: 1 },
  name: {
    ...sizes.name,
    flexShrink: 1,
    color: colors.secondTextColor,
  },
  username: { ...fonts.regular, fontSize: 13, color: colors.quiet },
  date: { ...fonts.regular, flexShrink: 0, fontSize: 12, lineHeight: 20, color: colors.date },
  text: { ...sizes.card, marginTop: 2, color: colors.contentText },
  small: { ...sizes.username, color: colors.quiet },
}));
