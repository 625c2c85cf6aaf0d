import { session } from '../../shared/net/session';
import type { Colors } from '../../shared/ui/theme';
import { legible } from '../../shared/ui/legible';

export interface CardColors {
  /** The content's own colour; null: none. */
  own: string | null;
  text: string;
  /** Behind the member's own answer, and behind the others. */
  mine: string;
  others: string;
  strong: string;
}

/** The colours that a content brings, or those of the theme. */
export function cardColors({ color }: { color: number }, colors: Colors): CardColors {
  const own = session.colorsContents[color];
  if (color && own) {
    const strong = `${own}88`;
    // The whole colour would swallow the words on it.
    return {
      own,
      text: legible(own, colors.backgroundContent),
      mine: strong,
      others: `${own}55`,
      strong,
    };
  }
  return {
    own: null,
    text: colors.contentText,
    mine: colors.ownAnswer,
    others: 'rgba(127,0,133,.2)',
    strong: 'rgba(127,0,133,.7)',
  };
}
