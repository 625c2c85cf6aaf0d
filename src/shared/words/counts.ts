import type { Language } from './texts';

const nbsp = '\u00a0';

/** 8950 is "8 950", 12380 is "12,4 k"; not every phone has this built in. */
export function shortCount(count: number, language: Language): string {
  const [point, gap] = language === 'FR' ? [',', nbsp] : ['.', ''];
  for (const [unit, sign] of units) {
    if (count < unit * (unit === 1000 ? 10 : 1)) continue;
    const shown = Math.round((count / unit) * 10) / 10;
    return `${String(shown).replace('.', point)}${gap}${sign}`;
  }
  const thousands = language === 'FR' ? nbsp : ',';
  return String(count).replace(/\B(?=\d{3}$)/, thousands);
}

const units = [
  [1_000_000, 'M'],
  [1000, 'k'],
] as const;
