import type { Language } from './texts';

const nbsp = '\u00a0';

/**
 * A number with its word, from a text that holds both forms: "abonné|abonnés". None is one in French
 * and many in English.
 */
export function counted(count: number, forms: string, language: Language): string {
  return `${grouped(count, language)} ${formFor(count, forms, language)}`;
}

/** The word alone, where the number stands apart. */
export function formFor(count: number, forms: string, language: Language): string {
  const [one, many = one] = forms.split('|');
  return (language === 'FR' ? count < 2 : count === 1) ? one! : many!;
}

const excess = {
  FR: 'caractère de trop|caractères de trop',
  EN: 'character too many|characters too many',
};

/** "3 caractères de trop"; null for a text that fits. */
export function tooLong(text: string, atMost: number, language: Language): string | null {
  const over = text.length - atMost;
  return over > 0 ? counted(over, excess[language], language) : null;
}

/** 12380 is "12 380", in English "12,380": for what is counted to the last one. */
export function grouped(count: number, language: Language): string {
  return String(count).replace(/\B(?=(\d{3})+$)/g, language === 'FR' ? nbsp : ',');
}

/** "12.5" is "12,5" in French. */
export function decimal(number: number | string, language: Language): string {
  return language === 'FR' ? String(number).replace('.', ',') : String(number);
}

/** "80.0%", as phones tell each other, is "80%", and "71.4%" in French "71,4%". */
export function percentShown(told: string, language: Language): string {
  return decimal(told.replace('.0%', '%'), language);
}

/** 8950 is "8 950", 12380 is "12,4 k"; not every phone has this built in. */
export function shortCount(count: number, language: Language): string {
  const [point, gap] = language === 'FR' ? [',', nbsp] : ['.', ''];
  for (const [unit, sign] of units) {
    if (count < unit * (unit === 1000 ? 10 : 1)) continue;
    const shown = Math.round((count / unit) * 10) / 10;
    return `${String(shown).replace('.', point)}${gap}${sign}`;
  }
  return grouped(count, language);
}

const units = [
  [1_000_000, 'M'],
  [1000, 'k'],
] as const;
