import { recordOf } from './relays';

/** A file that came with a form. */
export interface SentFile {
  name: string;
  type: string;
  data: Buffer;
  /** The member who sent it. */
  by?: number;
}

/** Longer than anything that somebody writes. */
const LONGEST_TEXT = 10_000;
/** The longest of what the app puts together: the ids of all that a feed shows. */
const LONGEST_LIST = 200_000;

/** A text is longer than the service takes. */
export class TooLong extends Error {}

/** The fields of a request, which are all text, read as what they are meant to be. */
export class Fields {
  readonly all: Record<string, string>;

  constructor(values: Record<string, string>) {
    this.all = Object.assign(Object.create(null) as Record<string, string>, values);
  }

  /** Empty when missing. */
  text(name: string): string {
    return this.#upTo(LONGEST_TEXT, name);
  }

  /** What a member wrote: in uploads it comes percent-encoded, which makes it longer. */
  words(name: string): string {
    const text = decoded(this.#upTo(LONGEST_LIST, name));
    if (text.length > LONGEST_TEXT) throw new TooLong();
    return text;
  }

  /** 0 when missing or no number. */
  number(name: string): number {
    return Number(this.all[name]) || 0;
  }

  /** 1, true and yes. */
  flag(name: string): boolean {
    return ['1', 'true', 'yes'].includes(this.text(name).toLowerCase());
  }

  /** The items of a JSON list, lists inside it included, as text. */
  list(name: string): string[] {
    return this.#items(name).flat(3).map(String);
  }

  /** The records of a JSON list. */
  records(name: string): Record<string, unknown>[] {
    return this.#items(name).map(recordOf);
  }

  /** A JSON record; empty when there is none. */
  record(name: string): Record<string, unknown> {
    return recordOf(this.#parsed(name));
  }

  #items(name: string): unknown[] {
    const value = this.#parsed(name);
    return Array.isArray(value) ? value : [];
  }

  #upTo(longest: number, name: string): string {
    const value = this.all[name] ?? '';
    if (value.length > longest) throw new TooLong();
    return value;
  }

  #parsed(name: string): unknown {
    const value = this.#upTo(LONGEST_LIST, name);
    try {
      return JSON.parse(value);
    } catch {
      return null;
    }
  }
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
