/**
 * Puts a row that had left back to where it stood among `former`. What has changed in the list
 * since stays so.
 */
export function putBack<Row>(
  rows: readonly Row[],
  row: Row,
  former: readonly Row[],
  keyOf: (row: Row) => string,
): Row[] {
  const key = keyOf(row);
  const others = rows.filter((other) => keyOf(other) !== key);
  const keys = former.map(keyOf);
  const before = new Set(keys.slice(0, keys.indexOf(key)));
  const place = others.findLastIndex((other) => before.has(keyOf(other))) + 1;
  return [...others.slice(0, place), row, ...others.slice(place)];
}
