import type { Stop } from '../timers';
import { anyOf } from '../world/random';
import type { World } from '../world/world';

/** How members meet, and who tells them what happens on the way. */
export interface Meeting {
  /** How many may play together, fewest first. */
  sizes: readonly number[];
  /** Seconds for which others may still join once there are enough. */
  countdown: number;
  /** How many sample members fill up to; by default as few as may play. */
  company?: number;
  /** Whether sample members join those whom nobody else joins. */
  hasSamples: boolean;
  onChange?: (players: readonly number[]) => void;
  onCount?: (players: readonly number[], seconds: number) => void;
  /** The countdown has stopped, for somebody has left. */
  onHold?: (players: readonly number[]) => void;
  /** Asks all whether they are still there; without it they meet at once. */
  onAsk?: (players: readonly number[]) => void;
  /** Somebody hasn't answered. */
  onCancel?: (players: readonly number[]) => void;
  onMeet: (players: readonly number[]) => void;
}

/**
 * Milliseconds that a member waits alone, and then for each further sample member. After some seconds the
 * app tells others that somebody waits: those who are connected get the time to come.
 */
const ALONE = 6000;
const ANNOUNCED = 16_000;
const NEXT = 1000;
/** Milliseconds to say that one is still there. */
const ANSWER = 5000;

/** Members who wait for each other. It is over when they meet or when all have left. */
export class Lobby {
  players: readonly number[] = [];
  readonly #timers;
  #countdown: Stop | undefined;
  #company: Stop | undefined;
  /** Who hasn't answered yet, once all are asked. */
  #awaited: Set<number> | undefined;

  constructor(
    private readonly world: World,
    private readonly meeting: Meeting,
  ) {
    this.#timers = world.timers.part();
  }

  get isOver(): boolean {
    return this.#timers.ended;
  }

  /** Whether a member may join: those who have blocked each other don't meet. */
  suits(id: number): boolean {
    return !this.#awaited && this.players.every((other) => !areApart(this.world, id, other));
  }

  join(id: number): void {
    this.players = [...this.players, id];
    this.#change();
  }

  leave(id: number): void {
    if (this.isOver || !this.players.includes(id)) return;
    this.players = this.players.filter((other) => other !== id);
    if (this.players.every((other) => isSample(this.world, other))) this.#timers.end();
    else if (this.#awaited) this.#cancel();
    else this.#change();
  }

  /** A member is still there. */
  confirm(id: number): void {
    if (this.isOver || !this.#awaited?.delete(id)) return;
    if (!this.#awaited.size) this.#meet();
  }

  #change(): void {
    const { sizes, company = 0, hasSamples, onChange, onHold } = this.meeting;
    const { length } = this.players;
    this.#company?.();
    onChange?.(this.players);
    if (length === sizes.at(-1)) return this.#fill();
    if (sizes.includes(length)) {
      if (!this.#countdown) this.#count(this.meeting.countdown);
      if (length >= company) return;
    } else {
      if (this.#countdown) onHold?.(this.players);
      this.#countdown?.();
      this.#countdown = undefined;
    }
    const alone = this.world.connected.present.size > 1 ? ANNOUNCED : ALONE;
    const { pace, company: mayCome } = this.world.switches;
    const wait = (length === 1 ? alone : NEXT) * pace;
    if (hasSamples && mayCome) this.#company = this.#timers.after(wait, () => this.#invite());
  }

  #invite(): void {
    const guest = anyOf(
      [...this.world.members.keys()].filter(
        (id) => isSample(this.world, id) && !this.players.includes(id) && this.suits(id),
      ),
    );
    if (guest) this.join(guest);
  }

  #count(left: number): void {
    this.meeting.onCount?.(this.players, left);
    if (left === 0) return this.#fill();
    this.#countdown = this.#timers.after(1000 * this.world.switches.pace, () =>
      this.#count(left - 1),
    );
  }

  #fill(): void {
    this.#countdown?.();
    if (!this.meeting.onAsk) return this.#meet();
    this.#awaited = new Set(this.players.filter((id) => !isSample(this.world, id)));
    this.#timers.after(ANSWER, () => this.#cancel());
    this.meeting.onAsk(this.players);
  }

  #cancel(): void {
    this.#timers.end();
    this.meeting.onCancel?.(this.players);
  }

  #meet(): void {
    this.#timers.end();
    this.meeting.onMeet(this.players);
  }
}

export const isSample = ({ members }: World, id: number) => !!members.get(id)?.isPlayed;

/** One has blocked the other, or isn't there any more. */
export function areApart(world: World, one: number, other: number): boolean {
  const member = world.members.get(one);
  return !member || world.areApart(member, other);
}
