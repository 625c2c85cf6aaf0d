/*
 * Looks a colour up in the theme by its key; any other string passes through unchanged.
 */
import type { Colors } from '../theme';
import type { Paint } from './pictures';

export function paint(colors: Colors, color: Paint = 'secondTextColor'): string {
  return color in colors ? colors[color as keyof Colors] : color;
}
