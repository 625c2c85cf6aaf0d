import type { World } from './world';

/**
 * Something that a feature keeps for itself and that starts anew with the world:
 * `const parties = perWorld(() => new Map<number, Party>())`, then `parties(world).get(id)`.
 */
export function perWorld<Value>(create: (world: World) => Value): (world: World) => Value {
  const kept = new WeakMap<World, { value: Value }>();
  return (world) => {
    let own = kept.get(world);
    if (!own) kept.set(world, (own = { value: create(world) }));
    return own.value;
  };
}
