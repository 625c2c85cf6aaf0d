import type { Fields } from './fields';
import type { Call, Feature, OpenCall } from './feature';

type Act =
  | { isOpen: true; answer: (call: OpenCall) => unknown }
  | { isOpen: false; answer: (call: Call) => unknown };

/** What a row stands for: a path, or an event, and the fields that must come along. */
interface Asked {
  path: string;
  wants: [field: string, value: string][];
}

type Texts = Pick<Fields, 'text'>;

/**
 * Finds the row of a path in the tables of all features; among several, the one that names most of
 * the fields, and their values before any value.
 */
export class Rows<Row> {
  #byPath = new Map<string, (Asked & { row: Row })[]>();

  constructor(tables: Iterable<[feature: string, rows: Record<string, Row>]>) {
    const seen = new Map<string, string>();
    for (const [feature, rows] of tables) {
      for (const [key, row] of Object.entries(rows)) {
        if (seen.has(key)) throw new Error(`${key} stands in ${seen.get(key)} and ${feature}`);
        seen.set(key, feature);
        const asked = readKey(key);
        const others = this.#byPath.get(asked.path) ?? [];
        this.#byPath.set(asked.path, [...others, { ...asked, row }]);
      }
    }
    for (const ofPath of this.#byPath.values()) {
      ofPath.sort((one, other) => precision(other) - precision(one));
    }
  }

  has(path: string): boolean {
    return this.#byPath.has(path);
  }

  find(path: string, fields: Texts): Row | undefined {
    return this.#byPath.get(path)?.find((asked) => isAsked(asked, path, fields))?.row;
  }
}

/** What answers each path. */
export const routesOf = (features: Record<string, Feature>) =>
  new Rows(
    Object.entries(features).flatMap(([name, { members = {}, open = {} }]) => [
      [name, changed(members, (answer): Act => ({ isOpen: false, answer }))],
      [name, changed(open, (answer): Act => ({ isOpen: true, answer }))],
    ]),
  );

function changed<From, To>(rows: Record<string, From>, to: (row: From) => To): Record<string, To> {
  return Object.fromEntries(Object.entries(rows).map(([key, row]) => [key, to(row)]));
}

/** "/path.php?type=birthdate&isNew": this path, with that `type` and some `isNew`. */
export function readKey(key: string): Asked {
  const [path = '', query] = key.split('?');
  return { path, wants: [...new URLSearchParams(query)] };
}

/** Whether one of these entries would answer. */
export const isAnyAsked = (keys: readonly string[], asked: string, fields: Fields) =>
  keys.some((key) => isAsked(readKey(key), asked, fields));

export function isAsked({ path, wants }: Asked, asked: string, fields: Texts): boolean {
  return (
    path === asked &&
    wants.every(([field, value]) => {
      const sent = fields.text(field);
      return value ? sent === value : sent !== '' && sent !== '0';
    })
  );
}

const precision = ({ wants }: Asked) =>
  wants.length + wants.filter(([, value]) => value).length / 100;
