import { fonts, sizes } from '../ui/Text';
import type { Colors } from '../ui/theme';
import { getThemeColor, isDark } from '../ui/theme';
import { themed } from '../ui/themed';

const isPurple = (colors: Colors) => colors === getThemeColor('colored');

/** The ground of what the member writes: on the purple theme it glows from inside. */
export function ownGround(colors: Colors): readonly [from: string, to: string] {
  return isPurple(colors)
    ? ['rgba(127,0,133,.2)', 'rgba(127,0,133,.2)']
    : ['rgb(176,6,132)', 'rgb(118,1,132)'];
}

/** Of cards that both sides share: a content, a profile, a voice. */
export const cardGround = ['rgb(173,0,132)', 'rgb(120,0,132)'] as const;

/** What all bubbles look like, made once for each theme. */
export const chatLooks = themed((colors) => {
  const theirInk = isDark(colors) ? 'white' : 'black';
  return {
    own: {
      borderBottomRightRadius: 0,
      boxShadow: isPurple(colors)
        ? 'inset 0px 0px 0px 1px rgba(232,90,255,.3), inset 0px 0px 28px rgba(200,0,190,.3)'
        : 'none',
    },
    theirs: {
      borderBottomLeftRadius: 0,
      backgroundColor: isPurple(colors) ? 'rgba(255,255,255,.1)' : colors.borderColor,
    },
    ownWords: { ...sizes.message, color: 'white' },
    theirWords: { ...sizes.message, color: theirInk },
    name: {
      ...sizes.username,
      ...fonts.semi,
      marginLeft: 2,
      marginBottom: 4,
      color: colors.quiet,
    },
    label: { ...sizes.date, color: colors.quiet },
    seen: { ...sizes.date, ...fonts.semi, color: colors.active },
  };
});
