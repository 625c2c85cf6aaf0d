import { randomId } from '../../platform/random';

/**
 * Everybody hears of a new content, also who has published it. An anonymous one names nobody: by a mark
 * that is used once this device knows its own.
 */
const marks = new Set<string>();

export function markNews(): string {
  const mark = randomId();
  marks.add(mark);
  return mark;
}

export const isOwnNews = (mark: string): boolean => marks.delete(mark);
