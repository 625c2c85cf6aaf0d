import { build } from '../../platform/restart';
import { keepOwnForReload, ownKeptForReload } from '../net/reload';
import type { Read } from '../net/shapes';
import { perStay } from '../net/session';
import { id, list, number, read, record, text } from '../net/shapes';

const Party = record({
  name: id,
  /** In milliseconds; by then it has gone on without the member. */
  until: number,
  state: read((state) => state as object, {}),
});
const Kept = record({ build: text, parties: list(Party) });

/** What goes on as the page is loaded anew: whole, as only the same version of the app can read it. */
let kept: Map<string, Read<typeof Party>> | undefined;
function former() {
  if (kept) return kept;
  const last = ownKeptForReload('parties', Kept);
  const parties = last?.build === build() ? last.parties : [];
  return (kept = perStay(new Map(parties.map((party) => [party.name, party]))));
}

const running = new Map<string, () => { state: object; away: number } | null>();
keepOwnForReload('parties', () => {
  const parties = [...running].flatMap(([name, stands]) => {
    const now = stands();
    return now ? [{ name, until: Date.now() + now.away, state: now.state }] : [];
  });
  // Some screens may not have come back yet.
  return { build: build(), parties: [...former().values(), ...parties] };
});

/** How it stood when the page was loaded anew, if the member can still go back into it. */
export function keptParty<State>(name: string | undefined): State | undefined {
  const party = name === undefined ? undefined : former().get(name);
  return party && party.until > Date.now() ? (party.state as State) : undefined;
}

/** From now on it is kept as `stands` tells, until the function that it returns is called. */
export function keepParty(
  name: string,
  stands: () => { state: object; away: number } | null,
): () => void {
  former().delete(name);
  running.set(name, stands);
  return () => void running.delete(name);
}
