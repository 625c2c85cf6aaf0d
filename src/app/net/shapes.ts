import * as v from 'valibot';

/**
 * The words in which features write the shape of what the service sends. The service is loose
 * (numbers as text, ids as numbers, flags as 1, "1" or true, lists as null): past these shapes a
 * number is a number, an id is text, and nothing that may be missing is missing.
 */
export type Shape<Value> = v.GenericSchema<unknown, Value>;
export type Read<S> = S extends Shape<infer Value> ? Value : never;

/** Reads anything by a function of your own; `missing` stands for what isn't there. */
export const read = <Value>(convert: (value: unknown) => Value, missing: Value): Shape<Value> =>
  v.nullish(v.pipe(v.unknown(), v.transform(convert)), missing as never) as Shape<Value>;

/** An id that must be there: a record without it is dropped. */
export const id = v.pipe(
  v.union([v.string(), v.number()]),
  v.transform(String),
  v.minLength(1),
) as Shape<string>;

/** Empty when missing. Numbers are taken as text. */
export const text = read(toText, '');

export const numberOr = (missing: number) => read((value) => toNumber(value) ?? missing, missing);

/** 0 when missing or no number. */
export const number = numberOr(0);

/** true for 1, "1" and true. */
export const flag = read(
  (value) => value === true || value === 'true' || toNumber(value) === 1,
  false,
);

export const textOrNull = read((value) => toText(value) || null, null);
export const numberOrNull = read(toNumber, null);

/** Something that may be missing or unreadable: null then. */
export function orNull<Value>(shape: Shape<Value>): Shape<Value | null> {
  return read((value) => {
    const result = v.safeParse(shape, value);
    return result.success ? result.output : null;
  }, null);
}

/** What stands for a missing value where null, 0 or an empty text would say something untrue. */
export function otherwise<Value>(shape: Shape<Value | null>, missing: Value): Shape<Value> {
  return read((value) => readAs(shape, value) ?? missing, missing);
}

/** Sets a record right once it has been read. */
export function changed<Value, Next>(
  shape: Shape<Value>,
  change: (value: Value) => Next,
): Shape<Next> {
  return v.pipe(shape, v.transform(change)) as Shape<Next>;
}

/** Rows that can't be read are left out; null, false and a missing list are an empty one. */
export function list<Row>(row: Shape<Row>): Shape<Row[]> {
  return read(
    (value) => (Array.isArray(value) ? value.flatMap((item) => readable(row, item)) : []),
    [],
  );
}

/** A record keeps only the fields that are named; `entries` are there for records that have more. */
export function record<const Fields extends Record<string, Shape<unknown>>>(
  fields: Fields,
): Shape<{ [Name in keyof Fields]: Read<Fields[Name]> }> & { entries: Fields } {
  return v.object(fields) as never;
}

/** The value that says what a record is. */
export function kind<const Kind extends string>(...kinds: Kind[]): Shape<Kind> {
  return v.picklist(kinds) as unknown as Shape<Kind>;
}

/** A record of one of several kinds, told apart by a field. */
export function byKind<const Kinds extends Record<string, Shape<unknown>>>(
  field: string,
  kinds: Kinds,
): Shape<Read<Kinds[keyof Kinds]>> {
  return v.pipe(
    v.looseObject({ [field]: v.picklist(Object.keys(kinds)) }),
    v.rawTransform(({ dataset, addIssue, NEVER }) => {
      const shape = kinds[dataset.value[field] as string] as Shape<unknown>;
      const value = readAs(shape, dataset.value);
      if (value !== undefined) return value;
      addIssue();
      return NEVER;
    }),
  ) as never;
}

/** One record read in two ways: as what it is everywhere, and with what it has in one place. */
export function twofold<First, Second>(
  first: Shape<First>,
  second: Shape<Second>,
): Shape<[First, Second]> {
  return v.pipe(
    v.unknown(),
    v.rawTransform(({ dataset, addIssue, NEVER }) => {
      const everywhere = readAs(first, dataset.value);
      const here = readAs(second, dataset.value);
      if (everywhere !== undefined && here !== undefined) return [everywhere, here];
      addIssue({ message: 'is no such record' });
      return NEVER;
    }),
  ) as never;
}

/** One of a few texts; anything else counts as `otherwise`. */
export function oneOf<const Value extends string, const Other>(
  values: readonly Value[],
  otherwise: Other,
): Shape<Value | Other> {
  return read(
    (value): Value | Other => values.find((known) => known === value) ?? otherwise,
    otherwise,
  );
}

/** Some records hold another one as JSON text. */
export function json<Value>(shape: Shape<Value>): Shape<Value> {
  return v.pipe(
    v.unknown(),
    v.transform((value) => (typeof value === 'string' ? parseJSON(value) : value)),
    shape,
  ) as Shape<Value>;
}

/** A record with an own part that must be a list: the reply is unreadable without it. */
export function mustList<Row>(row: Shape<Row>): Shape<Row[]> {
  return v.pipe(
    v.array(v.unknown()),
    v.transform((items) => items.flatMap((item) => readable(row, item))),
  ) as Shape<Row[]>;
}

export function readAs<Value>(shape: Shape<Value>, value: unknown): Value | undefined {
  const result = v.safeParse(shape, value);
  return result.success ? result.output : undefined;
}

function readable<Row>(row: Shape<Row>, item: unknown): Row[] {
  const result = v.safeParse(row, item);
  return result.success ? [result.output] : [];
}

function toText(value: unknown): string {
  return typeof value === 'string' ? value : typeof value === 'number' ? String(value) : '';
}

function toNumber(value: unknown): number | null {
  if (value === true) return 1;
  if (typeof value !== 'number' && (typeof value !== 'string' || value.trim() === '')) return null;
  const number = Number(value);
  return Number.isFinite(number) ? number : null;
}

export function parseJSON(value: string): unknown {
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
}
