import type { Shape } from '../../shared/net/shapes';
import { numberOrNull } from '../../shared/net/shapes';

export interface Sum {
  name: string;
  value: number;
}

interface Group {
  title: string;
  sums: Sum[];
  /** One after the other, as days are; else they are parts of a whole. */
  isCourse: boolean;
}

export interface Sums {
  figures: Sum[];
  groups: Group[];
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** The numbers that stand in a record, by their names. */
const sumsIn = (value: object): Sum[] =>
  Object.entries(value).flatMap(([name, part]) => {
    const number = numberOrNull(part);
    return number === null || number === undefined ? [] : { name, value: number };
  });

/** A row of a list: the words in it name its first number. */
function sumOf(row: unknown, place: number): Sum[] {
  if (!isRecord(row)) return sumsIn({ [place + 1]: row });
  const name = Object.values(row).find(
    (part) => typeof part === 'string' && numberOrNull(part) === null,
  );
  const [first] = sumsIn(row);
  return first ? [{ name: String(name ?? place + 1), value: first.value }] : [];
}

/**
 * Whatever the service counts, by the names that it has for it: which these are is its own affair, and
 * changes without a new app.
 */
export const Sums: Shape<Sums> = (reply) => {
  if (!isRecord(reply)) return undefined;
  const { statusCode: _, error: __, ...counted } = reply as Record<string, unknown>;
  const groups = Object.entries(counted).flatMap(([title, part]): Group[] => {
    if (!isRecord(part)) return [];
    const isCourse = Array.isArray(part);
    const sums = isCourse ? part.flatMap(sumOf) : sumsIn(part);
    return sums.length ? [{ title, sums, isCourse }] : [];
  });
  return { figures: sumsIn(counted), groups };
};
