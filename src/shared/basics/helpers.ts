/** Cut toward zero: 66.6 is 66, -2.7 is -2. */
export function wholePart(value: number | string): number {
  return Math.trunc(Number(value));
}

/** From 0 to `count` - 1. */
export function randomInt(count: number): number {
  return Math.floor(Math.random() * Math.floor(count));
}

/** Both ends included. */
export function randomBetween(min: number, max: number): number {
  return Math.ceil(min) + randomInt(Math.floor(max) - Math.ceil(min) + 1);
}

/** A new list in a random order. */
export function shuffle<Item>(list: readonly Item[]): Item[] {
  const drawn: Item[] = [];
  const left = [...list];
  while (left.length > 0) drawn.push(...left.splice(randomInt(left.length), 1));
  return drawn;
}

/** 5:09 minutes are 05:09, from one hour on 1:05:09; whole days are left out. */
export function clock(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000);
  const two = (value: number) => String(value % 60).padStart(2, '0');
  const hours = Math.floor(seconds / 3600) % 24;
  const minutes = `${two(Math.floor(seconds / 60))}:${two(seconds)}`;
  return hours === 0 ? minutes : `${hours}:${minutes}`;
}
