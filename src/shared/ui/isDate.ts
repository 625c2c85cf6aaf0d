/** DD-MM-YYYY, complete, and a day that the calendar has. */
export function isDate(shown: string): boolean {
  const [, day, month, year] = /^(\d\d)-(\d\d)-(\d{4})$/.exec(shown) ?? [];
  if (!year) return false;
  const written = `${year}-${month}-${day}`;
  const date = new Date(`${written}T00:00:00Z`);
  return !Number.isNaN(date.getTime()) && date.toISOString().startsWith(written);
}
