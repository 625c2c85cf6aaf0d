/** Whether a date, written as 2001-12-31, comes round today. */
export function isBirthday(date: string): boolean {
  const now = new Date();
  const [, month, day] = date.split('-').map(Number);
  return month === now.getMonth() + 1 && day === now.getDate();
}
