/** A game's colour as a ground for white words: bright ones get a veil of black. */
export function deep(color: string): string {
  const parts = color.match(/\d+/g)?.map(Number) ?? [];
  const [red = 0, green = 0, blue = 0] = parts.map((part) => (part / 255) ** 2.2);
  const light = 0.2126 * red + 0.7152 * green + 0.0722 * blue;
  return light > 0.18 ? `rgb(${parts.map((part) => Math.round(part * 0.6)).join(', ')})` : color;
}
