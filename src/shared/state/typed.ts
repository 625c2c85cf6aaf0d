import { keepOwnForReload, ownKeptForReload } from '../net/reload';
import { perStay } from '../net/session';
import type { Shape } from '../net/shapes';
import { id, json, list, record } from '../net/shapes';

export type Typed = string | number | boolean;

/** What the member was writing or had chosen in sheets that have closed, each by its place. */
export const typed = perStay(new Map<string, Typed>());

const isTyped = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);
const Value: Shape<Typed> = (value) => (isTyped(value) ? (value as Typed) : undefined);
const All = list(record({ place: id, value: Value }));

export const typedNow = () => [...typed].map(([place, value]) => ({ place, value }));

export function recallTyped(text: unknown): void {
  for (const { place, value } of json(All)(text) ?? []) typed.set(place, value);
}

// When the page is loaded anew, these outlive it.
ownKeptForReload('unsent', All)?.forEach(({ place, value }) => typed.set(place, value));
keepOwnForReload('unsent', typedNow);
