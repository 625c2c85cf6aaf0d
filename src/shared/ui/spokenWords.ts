/** What React Native's elements and a browser's have in common. */
interface Element {
  nodeType: number;
  textContent: string | null;
  childNodes: Iterable<Element>;
}

const textNode = 3;

/** Each text that stands in the element, without those that are mere pictures. */
export function wordsIn(element: Element): string[] {
  const parts = [...element.childNodes];
  if (!parts.some(({ nodeType }) => nodeType === textNode)) return parts.flatMap(wordsIn);
  const text = element.textContent?.trim() ?? '';
  return /[\p{L}\p{N}]/u.test(text) ? [text] : [];
}

export const newAmong = (words: readonly string[], before: readonly string[]) =>
  words.filter((text) => !before.includes(text));

/** Only numbers are others than before, as those of a clock. */
export function areCounted(words: readonly string[], before: readonly string[]): boolean {
  const withoutNumbers = (texts: readonly string[]) => texts.join('\n').replace(/\d+/g, '0');
  return newAmong(words, before).length > 0 && withoutNumbers(words) === withoutNumbers(before);
}
