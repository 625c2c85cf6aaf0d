/** 75 is 1:15, 3725 is 1:02:05. */
export function filmTime(seconds: number): string {
  const two = (value: number) => String(Math.trunc(value) % 60).padStart(2, '0');
  const hours = Math.trunc(seconds / 3600);
  const minutes = Math.trunc(seconds / 60) % 60;
  return hours ? `${hours}:${two(minutes)}:${two(seconds)}` : `${minutes}:${two(seconds)}`;
}
