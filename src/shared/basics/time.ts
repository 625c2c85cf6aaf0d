/** 5:09 minutes are 05:09, from one hour on 1:05:09; whole days are left out. */
export function clock(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000);
  const two = (value: number) => String(value % 60).padStart(2, '0');
  const hours = Math.floor(seconds / 3600) % 24;
  const minutes = `${two(Math.floor(seconds / 60))}:${two(seconds)}`;
  return hours === 0 ? minutes : `${hours}:${minutes}`;
}
