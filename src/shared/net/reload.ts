import { keepForReload, keptForReload } from '../../platform/restart';
import { session } from './session';
import type { Shape } from './shapes';
import { id, json, record } from './shapes';

/** Keeps something of the member's from a page for the one that is loaded in its stead. */
export function keepOwnForReload(name: string, write: () => unknown): void {
  keepForReload(name, () => ({ member: session.idUserSession, own: write() }));
}

/** What that page has kept, if the same member is signed in. */
export function ownKeptForReload<Value>(name: string, shape: Shape<Value>): Value | undefined {
  const kept = json(record({ member: id, own: shape }))(keptForReload(name));
  return kept?.member === session.idUserSession ? (kept.own as Value) : undefined;
}
