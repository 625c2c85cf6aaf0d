import type { LineEvent, Step } from '../../shared/ask/useParty';
import type { Room, RoomAct, RoomEvent, RoomRules } from './game';
import { meetStep } from './meet';
import { partyStep } from './party';
import { presenceStep } from './presence';

/** First the frame, then the game, which sees what the frame has made of it. */
export function roomStep<Table, Play extends { type: string }>(
  game: RoomRules<Table, Play>,
  room: Room<Table>,
  event: Play | RoomEvent<Table> | LineEvent,
): Step<Room<Table>, Play | RoomEvent<Table>, RoomAct> {
  // The frame leaves alone what it doesn't know.
  const known = event as RoomEvent<Table>;
  const [waiting, ...first] = meetStep(game, room, known);
  const [there, ...second] = presenceStep(game, waiting, known);
  const [playing, ...third] = partyStep(game, there, known);
  const [next, ...fourth] = game.step(playing, event);
  return [next, ...first, ...second, ...third, ...fourth];
}
