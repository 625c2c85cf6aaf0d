import type { Duel, DuelEvent, DuelRules, DuelStep } from './game';
import { meet } from './meet';
import { party } from './party';

/** First how the two meet, then the party. */
export function step<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
  event: NoInfer<DuelEvent<Board, Move>>,
): DuelStep<Board, Move> {
  const [met, ...first] = meet(game, duel, event);
  const [next, ...second] = party(game, met, event);
  return [next, ...first, ...second];
}
