import type { ContentsFilter } from '../records';

/** Which end of a range of days is chosen. */
export type End = 'dateMinSelected' | 'dateMaxSelected';

export interface DayLimits {
  earliest: Date | null;
  latest: Date;
  /** The day that the calendar opens on. */
  first: Date;
}

/** What can be chosen for one end: since the member is here, until today, and not past the other. */
export function limitsOf(
  end: End,
  { dateMinSelected, dateMaxSelected }: ContentsFilter,
  joined: string | null,
  today: Date,
): DayLimits {
  // A day alone would be read by Greenwich: west of it as the evening before.
  const joinedAt = Date.parse(`${joined?.slice(0, 10)}T00:00`);
  const since = Number.isNaN(joinedAt) ? null : new Date(joinedAt);
  const min = dateMinSelected === null ? null : readDay(dateMinSelected);
  const max = dateMaxSelected === null ? null : readDay(dateMaxSelected);
  return end === 'dateMinSelected'
    ? { earliest: since, latest: max ?? today, first: min ?? since ?? max ?? today }
    : { earliest: min ?? since, latest: today, first: max ?? today };
}

/** 5 March 2024 is 05-03-2024. */
export function writeDay(day: Date): string {
  const parts = [day.getDate(), day.getMonth() + 1, day.getFullYear()];
  return parts.map((part) => String(part).padStart(2, '0')).join('-');
}

export function readDay(text: string): Date {
  const [day = 1, month = 1, year = 0] = text.split('-').map(Number);
  return new Date(year, month - 1, day);
}

/** The weeks of a month, from Monday to Sunday; null where a day belongs to another month. */
export function weeksOf(month: Date): (Date | null)[][] {
  const [year, number] = [month.getFullYear(), month.getMonth()];
  const before = (new Date(year, number, 1).getDay() + 6) % 7;
  const length = new Date(year, number + 1, 0).getDate();
  return Array.from({ length: Math.ceil((before + length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = week * 7 + weekday - before + 1;
      return day >= 1 && day <= length ? new Date(year, number, day) : null;
    }),
  );
}
