import type { Title } from '../records/gameResults';
import type { Party } from './party';

/** What a game's events carry. */
export type Sent = Record<string, unknown>;

/**
 * A game that members play with each other in real time. The service needs a short table of it, which
 * `duel()` makes into a feature for two who meet, and `room()` for a lobby of up to ten:
 *
 *   export const uno = room({
 *     name: 'uno',
 *     title: 'Uno',
 *     prefix: 'UNO',
 *     sizes: [2, 3, 4],
 *     countdown: 10,
 *     move: (party, me) => (turnIn(party) === me ? { drawed: true } : undefined),
 *     snapshot: (party) => tableOf(party),
 *   });
 *
 * From then on the service answers /app/games/unoShow.php and unoActions.php, brings players together,
 * passes on what they send to each other and to nobody else, tells who leaves, lets others watch, and
 * keeps the results. `features/ticTacToe.ts` is a whole game.
 */
export interface Game {
  /** What its scripts are called by; in small letters it is the game's key. */
  name: string;
  /** What it is called to those who have played it. */
  title: Title;
  /** What its events begin with: "UNO" for UNO_user_play. */
  prefix: string;
  /** The field of SET_NEW_PLAYER_LOBBY on which those who meet must agree; `partyType` unless said. */
  wish?: string;
  /** Further events that players send each other, without the prefix. */
  relays?: readonly string[];
  /**
   * Milliseconds that a player without a connection has to come back before the others hear
   * DELETE_PLAYER; none where the app itself gives them time.
   */
  grace?: number;
  /** Milliseconds until the party goes on without them for good: a minute, unless said. */
  patience?: number;
  /** What else a party has from its start on where a sample member opens it: a word to be found. */
  draw?: () => Sent;
  /**
   * What a sample member plays now, as the app would send it; nothing while it isn't up to them.
   * Where a game has this, sample members join those whom nobody else joins.
   */
  move?: (party: Party, me: number) => Sent | undefined;
  /** Who has won by the moves so far, where the devices alone judge them. */
  winner?: (party: Party) => number | undefined;
  /** Milliseconds that the app takes to show a move; sample members wait as long. */
  shown?: number;
  /** The party as sample members tell it to a player who was away (`infosParty`). */
  snapshot?: (party: Party, asker: number) => Sent;
  /**
   * For games that the service runs itself. Called when a party begins, it returns what to do with the
   * players' events in the place of passing them on; its variables are that party's own. Events other
   * than moves are named in `relays`; `connected` is a player's phone that is there, or there again.
   * After `party.think()` sample members look again whether to play.
   *
   *   begin(party) {
   *     let round = 0;
   *     party.timers.every(20_000, () => party.tell('SERVER_NEXT_ROUND', { currentRound: ++round }));
   *     return { user_play: (data, from) => party.tell('user_play', judged(data, round)) };
   *   }
   */
  begin?: (party: Party) => Record<string, (data: Sent, from: number) => void>;
}

/** What differs between two players and a room. */
export interface Frame extends Game {
  /** The event of a move. */
  moves: string;
}
