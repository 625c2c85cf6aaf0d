import type { Duel, DuelEvent, DuelRules, DuelStep } from './game';
import { meet } from './meet';
import { party } from './party';
import { presence } from './presence';

/** How the two meet, what they play, and who is there: each leaves alone what it doesn't know. */
export function step<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
  event: NoInfer<DuelEvent<Board, Move>>,
): DuelStep<Board, Move> {
  const [met, ...first] = meet(game, duel, event);
  const [played, ...second] = party(game, met, event);
  const [next, ...third] = presence(game, played, event);
  return [next, ...first, ...second, ...third];
}
