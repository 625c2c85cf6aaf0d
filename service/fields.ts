import { recordOf } from './relays';

/** A file that came with a form. */
export interface SentFile {
  name: string;
  type: string;
  data: Buffer;
}

/** The fields of a request, which are all text, read as what they are meant to be. */
export class Fields {
  readonly all: Record<string, string>;

  constructor(values: Record<string, string>) {
    this.all = Object.assign(Object.create(null) as Record<string, string>, values);
  }

  /** Empty when missing. */
  text(name: string): string {
    return this.all[name] ?? '';
  }

  /** What a member wrote: in uploads it comes percent-encoded. */
  words(name: string): string {
    try {
      return decodeURIComponent(this.text(name));
    } catch {
      return this.text(name);
    }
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

  #parsed(name: string): unknown {
    try {
      return JSON.parse(this.text(name));
    } catch {
      return null;
    }
  }
}
