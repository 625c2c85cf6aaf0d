/**
 * For a page's own start: sheets that come by chance, at most once in ten visits, would lie over a
 * journey or a measurement now and then.
 */
export function noSurprises(): void {
  const { random } = Math;
  Math.random = () => 0.16 + random() * 0.84;
}
