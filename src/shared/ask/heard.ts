import type { Shape } from '../net/shapes';
import { changed } from '../net/shapes';

/** What the service tells, as an event of the screen. */
export function heard<const Type extends string, Told extends object>(
  type: Type,
  shape: Shape<Told>,
): Shape<Omit<Told, 'type'> & { type: Type }> {
  return changed(shape, (told) => ({ ...told, type }));
}
