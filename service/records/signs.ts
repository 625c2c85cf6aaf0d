import type { LiveEvent } from '../feature';
import { perWorld } from '../world/perWorld';

/** By connection: what others have been told of a member that holds no longer than it, and how it is taken back. */
const signs = perWorld(() => new Map<string, Map<string, () => void>>());

/** A member is in a conversation, or writes there. `takeBack`: null once that is over. */
export function noteSign(
  { world, connection }: Pick<LiveEvent, 'world' | 'connection'>,
  name: string,
  takeBack: (() => void) | null,
): void {
  const all = signs(world);
  const own = all.get(connection) ?? new Map<string, () => void>();
  if (takeBack) own.set(name, takeBack);
  else own.delete(name);
  if (own.size) all.set(connection, own);
  else all.delete(connection);
}

/** Whose app has died says no goodbye. On another line it may still be true. */
export function takeBackSigns({ world, connection }: LiveEvent): void {
  const all = signs(world);
  const own = all.get(connection) ?? [];
  all.delete(connection);
  const others = [...all.values()];
  for (const [name, takeBack] of own) if (!others.some((each) => each.has(name))) takeBack();
}
