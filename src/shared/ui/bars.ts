import { colourSystemBars } from '../../platform/systemBars';
import { getState } from '../state/store';
import { getThemeColor, isDark } from './theme';

/** What the page in front asks for. Its colour stands below; above, its signs are light. */
interface Wish {
  color?: string;
}

const wishes: Wish[] = [];

/** Until it is taken back. Two pages may overlap for a moment, the new one before the old or after. */
export function wishForBars(wish: Wish): () => void {
  wishes.push(wish);
  paintBars();
  return () => {
    wishes.splice(wishes.indexOf(wish), 1);
    paintBars();
  };
}

/** The phone's bars look as the page in front wants, and as the theme says where it wants nothing. */
export function paintBars(): void {
  const colors = getThemeColor(getState().mainReducer.theme);
  const color = wishes.findLast((wish) => wish.color)?.color;
  const signs = isDark(colors) ? 'light' : 'dark';
  colourSystemBars(
    color ?? colors.navColor,
    wishes.length > 0 ? 'light' : signs,
    color ? 'light' : signs,
  );
}
