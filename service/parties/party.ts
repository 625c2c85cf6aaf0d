import { keepResult } from '../records/gameResults';
import type { Stop } from '../timers';
import type { World } from '../world/world';
import type { Frame, Sent } from './game';
import { isSample } from './lobby';

const THINKING = 1500;

/** Members who play together, and those who watch them. */
export class Party {
  /** Who is still in it, in their order. */
  players: readonly number[];
  readonly spectators = new Set<number>();
  /** Players whose moves the service makes. */
  readonly samples: ReadonlySet<number>;
  /** What began it, as its first player handed it out: the deal, the order. */
  start: Sent | undefined;
  /** What was played since, each move with its player as `idUser`. */
  readonly moves: Sent[] = [];
  winners: readonly number[] = [];
  /** They end with the party. */
  readonly timers;
  #does = new Map<string, (data: Sent, from: number) => void>();
  #thought: Stop | undefined;

  constructor(
    readonly id: number,
    /** Everybody who began it. */
    readonly entrants: readonly number[],
    private readonly game: Frame,
    private readonly world: World,
  ) {
    this.players = entrants;
    this.samples = new Set(entrants.filter((id) => isSample(world, id)));
    this.timers = world.timers.part();
  }

  begin(start: Sent): void {
    this.start = start;
    this.#does = new Map(Object.entries(this.game.begin?.(this) ?? {}));
    // The app introduces the players before it takes moves.
    this.think(5000);
  }

  /** To players and spectators; the event's name goes without the prefix. */
  tell(event: string, data: unknown, except?: number): void {
    for (const id of this.everybody) if (id !== except) this.tellOne(id, event, data);
  }

  tellOne(id: number, event: string, data: unknown): void {
    this.world.connected.toMember(id, `${this.game.prefix}_${event}`, data);
  }

  /** A player's phone is there, or there again. */
  greet(player: number): void {
    if (this.players.includes(player)) this.#does.get('connected')?.({}, player);
  }

  /** What a player sends, to everybody: some show their own only then. */
  pass(event: string, data: Sent, from: number): void {
    const isMove = event === this.game.moves && !data.isEmoji;
    if (isMove) this.moves.push(data);
    const act = this.#does.get(event);
    if (act) act(data, from);
    else this.tell(event, data);
    const winner = isMove && this.game.winner?.(this);
    if (winner) this.won([winner]);
    if (isMove) this.think();
  }

  /** A member's phone reports its own victory; that of a sample player counts from here. */
  won(winners: readonly number[]): void {
    if (this.winners.length || !this.samples.has(winners[0]!)) return;
    this.settle(winners);
  }

  settle(winners: readonly number[]): void {
    this.winners = winners;
    const { entrants: players } = this;
    keepResult(this.world, { game: this.game.name.toLowerCase(), players, winners });
  }

  /** Gives sample players a moment, then lets the one play whose turn it is. */
  think(delay = (this.game.shown ?? 0) + THINKING * this.world.switches.pace): void {
    this.#thought?.();
    this.#thought = this.timers.after(delay, () => {
      for (const idUser of this.players.filter((id) => this.samples.has(id))) {
        const move = this.game.move?.(this, idUser);
        if (move) return this.pass(this.game.moves, { ...move, idUser, partyID: this.id }, idUser);
      }
    });
  }

  /** Without anybody who holds a phone it is over. */
  remove(member: number): void {
    this.players = this.players.filter((other) => other !== member);
    this.spectators.delete(member);
    if (this.players.every((id) => this.samples.has(id))) this.timers.end();
  }

  /** A player whose phone can't be reached now. */
  isAway(id: number): boolean {
    return !this.samples.has(id) && !this.world.connected.present.has(id);
  }

  /** Players and spectators. */
  get everybody(): readonly number[] {
    return [...this.players, ...this.spectators];
  }
}
