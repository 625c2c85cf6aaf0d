import type { Timers } from '../timers';
import type { NightRoom, Seat } from './room';
import { sideOf, stakeFor } from './room';
import { putAtStake } from '../trades';

const PREFIX = 'ZUZOZODOV_JUST_PRICE_';
/** Milliseconds: the way into a party, a turn with what may be lost on the way, and a guess being shown. */
const INTRO = 6000;
const TURN = 23_000;
const SHOWN = 1800;
/** So long the phones have to tell how it ended. */
const REPORT = 10_000;
/** So long who is gone is waited for. */
const ABSENCE = 10_000;
const MOST_TRIES = 11;

/** Two look for a number in turns. The phones judge; the service has seen who found it. */
export class JustPrice {
  readonly number = 1 + Math.floor(Math.random() * 1000);
  readonly stake: number;
  readonly #release: (() => void)[];
  readonly #timers: Timers;
  readonly #lines = new Map<string, Seat>();
  #guesses: { by: Seat; number: number }[] = [];
  #tries = 0;
  #turn: Seat;
  #turnAt = Date.now() + INTRO;
  found: Seat | null = null;
  /** The line that tells the result; 0 for a draw, null before the end. */
  told: number | null = null;

  constructor(
    private readonly room: NightRoom,
    readonly id: number,
    readonly players: readonly [Seat, Seat],
  ) {
    this.#turn = players[0];
    this.stake = stakeFor(room.world, ...players);
    this.#release = players.map(({ member }) => putAtStake(room.world, member, this.stake));
    this.#timers = room.world.timers.part();
    this.#timers.after(ABSENCE, () => this.#missAbsent());
    this.#await(INTRO);
  }

  get infos() {
    const [first, second] = this.players.map((seat) => {
      const { id_user: idUser, anonymous: isAnonymous, ...side } = sideOf(seat);
      return { idUser, isAnonymous, ...side };
    });
    return {
      idJustPrice: this.id,
      idUser1: first!.idUser,
      idUser2: second!.idUser,
      infosUser1: first,
      infosUser2: second,
      gigs: this.stake,
      number: this.number,
    };
  }

  other = (seat: Seat): Seat => this.players[seat === this.players[0] ? 1 : 0];

  /** A guess, which both hear. */
  guess(by: Seat, text: unknown): void {
    const number = Number(text);
    const last = this.#guesses.at(-1);
    // A phone whose line has broken sends it again.
    const isAgain = last?.by === by && last.number === number;
    if (this.told !== null || !(number >= 1 && number <= 1000)) return;
    if (this.found && !isAgain) return;
    const [{ id: idUser1 }, { id: idUser2 }] = this.players;
    for (const { member } of this.players) {
      this.#say(member.id, 'zuzozodov_justprice_play', { idUser: by.id, idUser1, idUser2, number });
    }
    if (isAgain) return;
    this.#guesses.push({ by, number });
    if (number !== this.number) return this.#pass(this.other(by), SHOWN);
    this.found = by;
    // Should the finder's phone fall silent now, they have won all the same.
    this.#timers.after(this.room.isSample(by) ? 0 : REPORT, () => this.#reportFor(by));
  }

  arrive(by: Seat, connection: string): void {
    this.#lines.set(connection, by);
  }

  /** A player asks how the party stands: the opponent answers, unless it is over. */
  ask(by: Seat): void {
    const other = this.other(by);
    const idUser = other.id;
    const isOver = this.found !== null || this.told !== null;
    if (!isOver && !this.room.isSample(other)) {
      if (![...this.#lines.values()].includes(other)) this.#miss(other);
      return this.#say(other.member.id, `${PREFIX}ASK_INFOS_CURRENT_PARTY`, {
        idUser: by.id,
        idElseUser: idUser,
      });
    }
    if (!this.#guesses.length && Date.now() < this.#turnAt) return;
    const timer = Math.max(0, 20 - Math.floor((Date.now() - this.#turnAt) / 1000));
    const numbers = this.#guesses.map(({ number }) => number);
    const last = this.#guesses.at(-1);
    this.#say(by.member.id, `${PREFIX}SENDED_INFOS_CURRENT_PARTY`, {
      idUser,
      idElseUser: by.id,
      infosParty: {
        timer,
        statusPage: isOver ? 2 : 1,
        lastNumber: last?.number ?? 0,
        lastUserPlayed: last?.by.id ?? 0,
        userTurn: this.#turn.id,
        tryNB: this.#tries,
        minNb: Math.max(1, ...numbers.filter((number) => number < this.number)),
        maxNb: Math.min(1000, ...numbers.filter((number) => number > this.number)),
        winnerID: this.found?.id ?? null,
      },
    });
  }

  answer(by: Seat, data: object): void {
    this.#say(this.other(by).member.id, `${PREFIX}SENDED_INFOS_CURRENT_PARTY`, data);
  }

  leave(connection: string): void {
    const seat = this.#lines.get(connection);
    if (!seat) return;
    this.#lines.delete(connection);
    if (![...this.#lines.values()].includes(seat)) this.#miss(seat);
    // With both gone nobody tells how it ended: their stakes are free again.
    this.#timers.after(ABSENCE, () => {
      if (!this.#lines.size && !this.found) this.#end(0);
    });
  }

  /** Pays once, whoever reports it and however often; what nobody has seen isn't believed. */
  report(winner: Seat | undefined): number | null {
    if (!winner && !this.found) this.#end(0);
    if (winner && winner === this.found && this.told === null) {
      const loser = this.other(winner);
      this.room.settle(winner, loser, this.stake);
      const text = `${winner.pseudo} a joué contre ${loser.pseudo} et lui a volé ${this.stake} Doro car il a trouvé le juste prix : ${this.number}`;
      const line = this.room.add(winner, 'finishJustPrice', text, {
        result: resultOf(this.players, winner, this.stake, this.id),
        players: this.players,
      });
      this.#end(line.id);
    }
    return winner === undefined || winner === this.found ? this.told : null;
  }

  #reportFor(winner: Seat): void {
    const told = this.report(winner);
    const line = this.room.lines.find(({ id }) => id === told);
    if (line) this.room.tellLine(line);
  }

  #end(told: number): void {
    if (this.told === null) for (const release of this.#release) release();
    this.told ??= told;
    this.#timers.end();
  }

  #say(to: number, event: string, data: object): void {
    this.room.world.connected.toMember(to, event, data);
  }

  /** Both hear of it: who is back already says so to the other. */
  #miss({ id: idUser }: Seat): void {
    if (this.told !== null || this.found) return;
    for (const { member } of this.players) {
      this.#say(member.id, `${PREFIX}NOTIFY_INACTIVE_USER`, { idUser });
    }
  }

  #missAbsent(): void {
    const there = [...this.#lines.values()];
    for (const seat of this.players) {
      if (!there.includes(seat) && !this.room.isSample(seat)) this.#miss(seat);
    }
  }

  #pass(to: Seat, after: number): void {
    this.#tries += 1;
    this.#turn = to;
    this.#turnAt = Date.now() + after;
    if (this.#tries < MOST_TRIES) this.#await(after);
    else this.#timers.after(REPORT, () => this.#end(0));
  }

  /** A sample member guesses when it is up to them; a member whose turn runs out is passed over. */
  #await(after: number): void {
    const turn = this.#turn;
    const round = this.#tries;
    const act = (wait: number, then: () => void) =>
      this.#timers.after(wait, () => round === this.#tries && then());
    if (!this.room.isSample(turn))
      return void act(after + TURN, () => this.#pass(this.other(turn), 0));
    act(after + 2500 + Math.random() * 4000, () => {
      const numbers = this.#guesses.map(({ number }) => number);
      const low = Math.max(0, ...numbers.filter((number) => number < this.number));
      const high = Math.min(1001, ...numbers.filter((number) => number > this.number));
      this.guess(turn, low + 1 + Math.floor(Math.random() * (high - low - 1)));
    });
  }
}

/** What all need to know of a result: who was in it, who gave what to whom, and which challenge it ends. */
export function resultOf(
  [launcher, other]: readonly [Seat, Seat],
  winner: Seat,
  gigs: number,
  idDuel: number,
): object {
  return {
    id_user_launch: launcher.id,
    id_else_user: other.id,
    idUserWinner: winner.id,
    gigs,
    idDuel,
    userWinInfos: sideOf(winner),
    userLoseInfos: sideOf(winner === launcher ? other : launcher),
  };
}
