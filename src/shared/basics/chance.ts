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
