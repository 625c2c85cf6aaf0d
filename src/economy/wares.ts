/** What things cost in Doro, and how rare they are. */

/** Off the price of a colour of the day: its place among the three, and the promotion in percent. */
export function colorPrice(place: number, promotion: number): { price: number; before?: number } {
  const full = [30, 80, 200][place] ?? 200;
  if (promotion <= 0) return { price: full };
  return { price: Math.trunc(full - (full * promotion) / 100), before: full };
}

/** The fourth rarity moves. */
export const outlinePrice = (rarity: number) => [2500, 4000, 7500, 10_000][rarity - 1] ?? 10_000;

/** Badges and hats. */
export const wearablePrice = (rarity: number) => [3000, 6000, 9000][rarity - 1] ?? 9000;

export const packPrice = 65;

export const badgeColors = ['rgb(78, 161, 153)', 'rgb(0, 94, 145)', 'rgb(229, 173, 59)'] as const;
export const hatColors = ['rgb(106, 159, 70)', 'rgb(212, 137, 255)', 'rgb(84, 14, 195)'] as const;

/** "07h05" until the offers change. */
export function untilNextOffers(now: Date): string {
  const passed = ((now.getTime() / 1000 + 2 * 3600) % 86_400) / 60;
  const left = Math.trunc(24 * 60 - passed);
  const two = (value: number) => String(value).padStart(2, '0');
  return `${two(Math.trunc(left / 60))}h${two(left % 60)}`;
}
