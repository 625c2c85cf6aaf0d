import type { Moment } from '../basics/freshness';

/**
 * The words in which features write the shape of what the service sends. The service is loose
 * (numbers as text, ids as numbers, flags as 1, "1" or true, lists as null): past these shapes a
 * number is a number, an id is text, and nothing that may be missing is missing.
 *
 * A shape reads a value; undefined when it can't.
 */
export type Shape<Value> = (value: unknown) => Value | undefined;
export type Read<S> = S extends (value: unknown) => infer Value ? Exclude<Value, undefined> : never;

/** Reads anything by a function of your own; `missing` stands for what isn't there. */
export const read =
  <Value>(convert: (value: unknown) => Value, missing: Value): Shape<Value> =>
  (value) =>
    value === undefined || value === null ? missing : convert(value);

/**
 * An id that must be there: a record without it is dropped. What others send may call itself as something
 * that every object has; tables are kept by ids, and would find that.
 */
export const id: Shape<string> = (value) => {
  const known = toText(value);
  return known in Object.prototype ? undefined : known || undefined;
};

/** Hundreds of accents on one letter lie over all that stands around it, and take seconds to draw. */
const piled = /(\p{M}{8})\p{M}+/gu;

/** Empty when missing. Numbers are taken as text. */
export const text = read((value) => closed(toText(value).replace(piled, '$1')), '');

/** Blanks of any width, and signs that nobody sees. */
const blanks = /[\s\u00ad\u115f\u1160\u17b4\u17b5\u180e\u200b\u2060-\u2064\u2800\u3164\uffa0]+/g;

/** A blank that only joiners and marks part from the next one: between them nobody sees anything either. */
const doubled = / (?=[\u034f\u061c\u200c-\u200f\u202a-\u202e\u2066-\u2069\ufe00-\ufe0f]+ )/g;

/** A mark of the service's own that goes back as it came: it may look for a number, or for text. */
export type Mark = string | number;
export const mark: Shape<Mark> = (value) => (typeof value === 'number' ? value : text(value));
/** The same where it must be there. */
export const mustMark: Shape<Mark> = (value) => id(value) && mark(value);
export const isSameMark = (one: Mark, other: Mark): boolean => String(one) === String(other);

/** What stands on a line, or wraps: breaks that somebody puts into it would push away what stands below. */
export const lineText = changed(text, (said) =>
  said.replace(blanks, ' ').replace(doubled, '').trim(),
);

/**
 * What members are called. From whichever side it is written, what stands beside it stays as it is; and no
 * blanks push the username out of sight, by which the name of somebody else would pass for true.
 */
export const nameText = changed(lineText, (name) =>
  fromRight.test(name) && !name.startsWith(aside) ? `${aside}${name}${endOfIsolate}` : name,
);

export const numberOr = (missing: number) => read((value) => toNumber(value) ?? missing, missing);

/** 0 when missing or no number. */
export const number = numberOr(0);

/** true for 1, "1" and true. */
export const flag = read(
  (value) => value === true || value === 'true' || toNumber(value) === 1,
  false,
);

/** The same, but true where nothing is said. */
export const flagUnlessNo = read((value) => flag(value) !== false, true);

/** Anything but null says yes. */
export const present = read(() => true, false);

export const textOrNull = changed(text, (said) => said || null);
export const numberOrNull = read(toNumber, null);

/** The name of a file; false and 0 say that there is none. */
export const fileOrNull = changed(textOrNull, (file) => (file === '0' ? null : file));

/** What must be there: a record without it can't be read. */
export function there<Value>(shape: Shape<Value>): Shape<Value> {
  return (value) => (value === undefined ? undefined : shape(value));
}

/** Something that may be missing or unreadable: null then. */
export function orNull<Value>(shape: Shape<Value>): Shape<Value | null> {
  return read((value) => shape(value) ?? null, null);
}

/** A record that may be missing, or anything else in its place: then it is there, with nothing in it. */
export function orEmpty<Value>(shape: Shape<Value>): Shape<Value> {
  return (value) => shape(value) ?? shape({});
}

/** What stands for a missing value where null, 0 or an empty text would say something untrue. */
export function otherwise<Value>(shape: Shape<Value | null>, missing: Value): Shape<Value> {
  return read((value) => shape(value) ?? missing, missing);
}

/** Sets a record right once it has been read. */
export function changed<Value, Next>(
  shape: Shape<Value>,
  change: (value: Value) => Next,
): Shape<Next> {
  return (value) => {
    const read = shape(value);
    return read === undefined ? undefined : change(read);
  };
}

/** Rows that can't be read are left out; null, false and a missing list are an empty one. */
export function list<Row>(row: Shape<Row>): Shape<Row[]> {
  return read((value) => mustList(row)(value) ?? [], []);
}

/** A record keeps only the fields that are named; `entries` are there for records that have more. */
export function record<const Fields extends Record<string, Shape<unknown>>>(
  fields: Fields,
): Shape<{ [Name in keyof Fields]: Read<Fields[Name]> }> & { entries: Fields } {
  const shapes = Object.entries(fields);
  const shape = (value: unknown) => {
    if (typeof value !== 'object' || value === null) return undefined;
    const read: Record<string, unknown> = {};
    for (const [name, field] of shapes) {
      const part = field((value as Record<string, unknown>)[name]);
      if (part === undefined) return undefined;
      read[name] = part;
    }
    return read;
  };
  return Object.assign(shape, { entries: fields }) as never;
}

/**
 * A record that goes back to the service, or on to other phones. What isn't named stays in it, and it is
 * written as it came, to the letter; only a changed copy is written as the app reads it.
 */
export function whole<Value extends object>(shape: Shape<Value>): Shape<Value> {
  return (value) => {
    const read = shape(value);
    if (!read) return undefined;
    return Object.defineProperty({ ...(value as object), ...read }, 'toJSON', {
      value: () => value,
    });
  };
}

/** When the reply was asked for that is being read; null: what is read comes from elsewhere. */
let replyAskedAt: Moment | null = null;

/**
 * A record that also tells the app something. It does so in replies of the service alone: what
 * other members send, or the device has kept, is read without a word.
 */
export function telling<Value>(
  shape: Shape<Value>,
  tell: (value: Value, askedAt: Moment) => void,
): Shape<Value> {
  return (value) => {
    const read = shape(value);
    if (read !== undefined && replyAskedAt !== null) tell(read, replyAskedAt);
    return read;
  };
}

/** Reads what the service has answered. */
export function readAnswer<Value>(
  shape: Shape<Value>,
  value: unknown,
  askedAt: Moment,
): Value | undefined {
  replyAskedAt = askedAt;
  try {
    return shape(value);
  } finally {
    replyAskedAt = null;
  }
}

/** The value that says what a record is. */
export function kind<const Kind extends string>(...kinds: Kind[]): Shape<Kind> {
  return (value) => kinds.find((known) => known === value);
}

/** A record of one of several kinds, told apart by a field. */
export function byKind<const Kinds extends Record<string, Shape<unknown>>>(
  field: string,
  kinds: Kinds,
): Shape<Read<Kinds[keyof Kinds]>> {
  const shapes = new Map(Object.entries(kinds));
  return (value) => {
    const shape = shapes.get((value as Record<string, string> | null)?.[field] ?? '');
    return shape?.(value) as Read<Kinds[keyof Kinds]> | undefined;
  };
}

/** One record read in two ways: as what it is everywhere, and with what it has in one place. */
export function twofold<First, Second>(
  first: Shape<First>,
  second: Shape<Second>,
): Shape<[First, Second]> {
  return (value) => {
    const everywhere = first(value);
    const here = second(value);
    return everywhere === undefined || here === undefined ? undefined : [everywhere, here];
  };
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
  return (value) => shape(typeof value === 'string' ? parseJSON(value) : value);
}

/** A record with an own part that must be a list: the reply is unreadable without it. null is an empty one. */
export function mustList<Row>(row: Shape<Row>): Shape<Row[]> {
  return (value) => {
    if (value === null) return [];
    if (!Array.isArray(value)) return undefined;
    return value.map((item) => row(item)).filter((item) => item !== undefined);
  };
}

/** Letters that are written from right to left, and the mark that says so of others. */
const fromRight = /[\u0590-\u08FF\u200F\uFB1D-\uFDFF\uFE70-\uFEFC]/;
/** The line goes on from left to right, whatever stands in this part of it. */
const aside = '\u200E\u2068';
const endOfIsolate = '\u2069';
const endOfTurn = '\u202C';

/**
 * Marks may turn letters round: what a text turns ends with it, so that nothing beside it is turned. Each mark is
 * looked at once: a text may be made of nothing else.
 */
function closed(text: string): string {
  const open: string[] = [];
  let isolates = 0;
  for (const mark of text.match(/[\u202A-\u202E\u2066-\u2069]/g) ?? []) {
    if (mark === endOfTurn) {
      if (open.at(-1) === mark) open.pop();
    } else if (mark !== endOfIsolate) {
      const isIsolate = mark >= '\u2066';
      open.push(isIsolate ? endOfIsolate : endOfTurn);
      isolates += Number(isIsolate);
    } else if (isolates > 0) {
      open.length = open.lastIndexOf(mark);
      isolates -= 1;
    }
  }
  return text + open.reverse().join('');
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
