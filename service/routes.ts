import type { Fields } from './fields';
import type { Call, Feature, OpenCall } from './feature';

type Act =
  | { isOpen: true; answer: (call: OpenCall) => unknown }
  | { isOpen: false; answer: (call: Call) => unknown };
type Route = Act & Asked;

/** What an entry answers: a path, and the fields that must come along. */
interface Asked {
  path: string;
  wants: [field: string, value: string][];
}

/**
 * Finds the entry that answers a path; among several, the one that names most of the fields, and
 * their values before any value.
 */
export class Routes {
  #byPath = new Map<string, Route[]>();

  constructor(features: Record<string, Feature>) {
    const seen = new Map<string, string>();
    for (const [name, { members = {}, open = {} }] of Object.entries(features)) {
      for (const key of [...Object.keys(members), ...Object.keys(open)]) {
        if (seen.has(key)) throw new Error(`${key} is answered by ${seen.get(key)} and ${name}`);
        seen.set(key, name);
      }
      for (const [key, answer] of Object.entries(members))
        this.#add(key, { isOpen: false, answer });
      for (const [key, answer] of Object.entries(open)) this.#add(key, { isOpen: true, answer });
    }
    for (const routes of this.#byPath.values()) {
      routes.sort((one, other) => precision(other) - precision(one));
    }
  }

  #add(key: string, act: Act): void {
    const asked = readKey(key);
    const routes = this.#byPath.get(asked.path) ?? [];
    this.#byPath.set(asked.path, [...routes, { ...act, ...asked }]);
  }

  find(path: string, fields: Fields): Route | undefined {
    return this.#byPath.get(path)?.find((route) => isAsked(route, path, fields));
  }
}

/** "/path.php?type=birthdate&isNew": this path, with that `type` and some `isNew`. */
export function readKey(key: string): Asked {
  const [path = '', query] = key.split('?');
  return { path, wants: [...new URLSearchParams(query)] };
}

/** Whether one of these entries would answer. */
export const isAnyAsked = (keys: readonly string[], asked: string, fields: Fields) =>
  keys.some((key) => isAsked(readKey(key), asked, fields));

export function isAsked({ path, wants }: Asked, asked: string, fields: Fields): boolean {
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
