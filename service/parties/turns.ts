import type { Party } from './party';

/** Two play in turn, and whoever didn't open the party begins. */
export function isTurnOf(player: number, { moves, start }: Party): boolean {
  const last = moves.at(-1);
  return last ? Number(last.idUser) !== player : Number(start?.idElseUser) === player;
}
