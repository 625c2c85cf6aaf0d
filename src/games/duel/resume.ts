import { keepOwnForReload, ownKeptForReload } from '../../shared/net/reload';
import type { Read } from '../../shared/net/shapes';
import { flag, id, number, record, text } from '../../shared/net/shapes';
import type { Duel, DuelGame } from './game';

const Running = record({
  game: id,
  partyID: id,
  userStartToPlay: text,
  other: record({ idUser: id, pseudoUser: text, profileImg: text }),
  withFriend: flag,
  at: number,
});

let running: Omit<Read<typeof Running>, 'at'> | null = null;
let kept = ownKeptForReload('duel', Running);
keepOwnForReload('duel', () => running && { ...running, at: Date.now() });

/** Called with each state of the party, and with null once the screen has closed. */
export function remember<Board>(game: string, duel: Duel<Board> | null): void {
  kept = undefined;
  const isOn = duel?.partyID && !duel.result && duel.stage !== 'end';
  if (!isOn) {
    running = null;
    return;
  }
  const { partyID, userStartToPlay, other, friend } = duel;
  running = { game, partyID, userStartToPlay, other, withFriend: !!friend };
}

/** The party that was on when the page was loaded anew: the member goes back into it. */
export function resumed<Board, Move extends object>(
  game: DuelGame<Board, Move>,
): Partial<Duel<Board>> {
  if (kept?.game !== game.key || Date.now() - kept.at > game.away) return {};
  const { partyID, userStartToPlay, other, withFriend } = kept;
  const friend = withFriend ? { ...other, isGuest: true } : null;
  return { stage: 'search', isAsking: true, partyID, userStartToPlay, other, friend };
}
