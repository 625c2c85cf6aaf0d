import type { Read, Shape } from '../../shared/net/shapes';
import { changed } from '../../shared/net/shapes';

type Shapes = Record<string, Shape<object>>;

/** What the service tells a game: each event goes by its name, without the game's prefix. */
export type GameEvent<Of extends Shapes> = {
  [Name in keyof Of & string]: { type: Name } & Read<Of[Name]>;
}[keyof Of & string];

/** The events of a game as `useParty` hears them. */
export function gameEvents<Of extends Shapes>(
  prefix: string,
  shapes: Of,
): Record<string, Shape<GameEvent<Of>>> {
  return Object.fromEntries(
    Object.entries(shapes).map(([type, shape]) => [
      `${prefix}_${type}`,
      changed(shape, (told) => ({ type, ...told }) as GameEvent<Of>),
    ]),
  );
}
