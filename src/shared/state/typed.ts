import { endsUntold } from '../../platform/restart';
import { removeTexts, writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { serviceTime } from '../basics/serviceTime';
import { keepOwnForReload, ownKeptForReload } from '../net/reload';
import { perStay } from '../net/session';
import type { Shape } from '../net/shapes';
import { id, json, list, number, record } from '../net/shapes';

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

const kept = 'typed';
const Kept = record({ at: number, all: All });
/** Who comes back later has begun something else. */
const lasts = 60 * 60_000;

/** While the member looks at another app, the phone may end this one: they find again what they were typing. */
export function keepTyped(): void {
  if (!endsUntold) return;
  if (typed.size === 0) void removeTexts(kept);
  else void writeTexts({ [kept]: JSON.stringify({ at: serviceTime(), all: typedNow() }) });
}

export async function recallKeptTyped(): Promise<void> {
  const last = Kept(await readJSON(kept));
  if (!last || serviceTime() - last.at > lasts) return;
  last.all.forEach(({ place, value }) => !typed.has(place) && typed.set(place, value));
}
