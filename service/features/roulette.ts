/*
 * Runs a roulette table per world on a tick that alternates betting and pause, opening bets only
 * while somebody has a seat. Members bring Doro in through pay, shift them between balance and bet
 * while bets are open, and find winnings in their balance after the draw. An open connection that
 * has asked for the chat messages counts as presence; once a member has had none for longer than
 * GRACE, their balance goes back to them. Actions, tick and draw all work on the same seats.
 */
import type { Feature } from '../feature';
import { refuse, unlessSuspended } from '../feature';
import { dataOf, recordOf, signed } from '../relays';
import { pay } from '../trades';
import { perWorld } from '../world/perWorld';
import type { World } from '../world/world';

interface Placement {
  number: number;
  placement: number;
  nbGigs: number;
}

/** A member at the table. */
interface Seat {
  /** What they have there and haven't staked. */
  balance: number;
  /**
   * These chips are already taken out of the balance, and the draw empties the list.
   */
  bet: Placement[];
  /** Since when their screen is gone. */
  goneAt: number | null;
  /** They have left; what is staked still counts. */
  hasLeft: boolean;
}

/** In milliseconds. */
const BETS = 30_000;
const PAUSE = 20_000;
/** Whoever doesn't come back gets their Doro. */
const GRACE = 60_000;

class Table {
  seats = new Map<number, Seat>();
  /** The screens that are open, and whose they are. */
  lines = new Map<string, number>();
  /** Newest last. */
  numbers = [32, 0, 15, 7, 28, 36, 11];
  messages: Record<string, unknown>[] = [];
  spin = 0;
  isOpen = false;
  /**
   * Start of the current phase, be it betting or pause; both #open and #draw reset it.
   */
  #since = 0;

  constructor(readonly world: World) {
    world.timers.every(250, () => this.#tick());
  }

  /** How many seconds are left for bets. */
  get left(): number {
    const lasts = BETS * this.world.switches.pace;
    // Rounded up, so it reaches 0 only when the whole time has passed: at pace 1, 12.3 seconds
    // after opening, 17.7 becomes 18. It is 0 as well while bets are closed, which is why #tick
    // checks isOpen before it draws.
    return this.isOpen ? Math.max(0, Math.ceil((this.#since + lasts - Date.now()) / 1000)) : 0;
  }

  /** The member's Doro go back to them. */
  #cashOut(id: number, seat: Seat): void {
    this.world.person(id).gigs += seat.balance;
    seat.balance = 0;
    seat.hasLeft = true;
    // With chips on an open table the seat has to stay, or #draw wouldn't find the bet and its
    // winnings would be lost.
    if (!this.isOpen || !seat.bet.length) this.seats.delete(id);
  }

  #tick(): void {
    const now = Date.now();
    const present = new Set(this.lines.values());
    for (const [id, seat] of this.seats) {
      // The first tick without a line stamps the time, later ticks keep it, and a returning line
      // clears it. Several lines of one member count as one presence.
      seat.goneAt = present.has(id) ? null : (seat.goneAt ?? now);
      if (seat.goneAt !== null && now - seat.goneAt > GRACE) this.#cashOut(id, seat);
    }
    if (this.isOpen && this.left === 0) this.#draw();
    else if (!this.isOpen && this.seats.size && now - this.#since > PAUSE) this.#open();
  }

  #open(): void {
    this.isOpen = true;
    this.spin += 1;
    this.#since = Date.now();
    this.world.connected.toAll('rouletteTimer', {
      seconds: 30,
      lastNumbersRoulette: this.numbers.slice(-7),
      spin: this.spin,
    });
  }

  #draw(): void {
    const { connected, switches } = this.world;
    // A number set by the switches wins, even 0, because ?? passes over only null and undefined.
    // Otherwise it is 0 to 36.
    const number = switches.drawn ?? Math.floor(Math.random() * 37);
    this.isOpen = false;
    this.#since = Date.now();
    this.numbers.push(number);
    const results = new Map<number, object>();
    for (const [id, seat] of this.seats) {
      const { bet } = seat;
      const won = payout(bet, number);
      const member = this.world.person(id);
      const { pseudo, picture } = member;
      results.set(id, { idUser: id, pseudo, profileImg: picture, numberTotalGigsWon: won });
      // A new array replaces the old one, so `bet` still holds the played chips for the message
      // below.
      seat.bet = [];
      if (seat.hasLeft) {
        // Whoever left has no balance at the table any more, so the winnings go straight to their
        // own Doro and the seat is removed.
        member.gigs += won;
        this.seats.delete(id);
        const subject = `${won} Doro`;
        if (won) this.world.notify({ to: id, type: 'roulette_won', from: 1, subject });
      } else {
        seat.balance += won;
        const { balance } = seat;
        connected.toMember(id, 'rouletteSendEnd', { number, won, balance, placements: bet });
      }
    }
    // Sent in a second pass, after the seated members have got their own result and every seat is
    // settled.
    for (const [id, result] of results) connected.toAll('rouletteInfoPlayed', result, id);
  }
}

const tables = perWorld((world) => new Table(world));

const total = (bet: readonly Placement[]) => bet.reduce((sum, { nbGigs }) => sum + nbGigs, 0);

/** A table where everybody plays against the same wheel. */
export const roulette: Feature = {
  members: {
    '/app/events/rouletteShow.php?action=loadHome'({ member, world }) {
      const table = tables(world);
      const seat = table.seats.get(member.id);
      if (!seat || seat.hasLeft) return { statusCode: 1, statusPage: 0, balance: 0 };
      return {
        statusCode: 1,
        statusPage: 1,
        balance: seat.balance,
        placements: seat.bet,
        spin: table.isOpen ? table.spin : null,
        left: table.left,
        lastNumbersRoulette: table.numbers.slice(-7),
      };
    },

    '/app/events/rouletteActions.php?action=setParticipate': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const { seats } = tables(world);
      const gigs = fields.number('gigs');
      const seat = seats.get(member.id);
      if (seat && !seat.hasLeft) return refuse(250, 'Tu es déjà à la table', 'You are seated');
      if (!Number.isSafeInteger(gigs) || gigs < 1) {
        return refuse(2, 'Apporte un nombre entier de Doro', 'Bring a whole number of Doro');
      }
      const refusal = pay(call, gigs);
      if (refusal) return refusal;
      // Someone who left during this spin and returns keeps the chips still lying there; an empty
      // bet here would lose Doro already staked.
      const bet = seat?.bet ?? [];
      seats.set(member.id, { balance: gigs, bet, goneAt: null, hasLeft: false });
      return undefined;
    }),

    '/app/events/rouletteActions.php?action=setGigsCurrent'(call) {
      const { fields, member, world } = call;
      const table = tables(world);
      const seat = table.seats.get(member.id);
      const spin = fields.text('spin');
      if (!seat || seat.hasLeft || !table.isOpen || (spin && Number(spin) !== table.spin)) {
        return refuse(814, 'Les mises sont terminées', 'The bets are closed');
      }
      const bet = readBet(fields.text('placements'));
      // The placements sent replace the whole former bet, so its chips are credited first. With 40
      // in the balance and 10 staked, a new bet of 25 leaves 25, while one of 60 would leave -10
      // and is refused.
      const balance = seat.balance + total(seat.bet) - total(bet ?? []);
      if (!bet || balance < 0) return refuse(2, 'Cette mise ne va pas', 'This bet can’t be placed');
      Object.assign(seat, { bet, balance });
      return undefined;
    },
  },

  events: {
    rouletteRequestMessages({ from = 0, connection, world, event, toSender }) {
      const table = tables(world);
      // This also marks the member as present for #tick, until the connection closes.
      table.lines.set(connection, from);
      const reader = world.person(from);
      toSender(
        event,
        table.messages.filter(({ idUser }) => !world.areApart(reader, Number(idUser))),
      );
    },
    disconnect: ({ connection, world }) => void tables(world).lines.delete(connection),
    rouletteChat(event) {
      const { from = 0, world, toAll } = event;
      const table = tables(world);
      const message = String(recordOf(dataOf(event.payload)).message ?? '').slice(0, 500);
      if (!table.seats.has(from) || !message.trim()) return;
      const line = signed(event, { idUser: from, pseudo: '', profileImg: '', message });
      // Keeps 49 former lines and the new one, 50 at most.
      table.messages = [...table.messages.slice(-49), line];
      toAll('rouletteChat', line);
    },
  },
};

/**
 * Gives undefined for broken JSON, more than 200 chips or a single impossible chip, so a bet is
 * taken whole or not at all. An empty list is valid and clears the bet.
 */
function readBet(text: string): Placement[] | undefined {
  try {
    const sent: unknown = JSON.parse(text);
    if (!Array.isArray(sent) || sent.length > 200) return undefined;
    const bet = sent.map((each) => {
      const { number, placement, nbGigs } = recordOf(each);
      return { number: Number(number), placement: Number(placement), nbGigs: Number(nbGigs) };
    });
    return bet.every(isPossible) ? bet : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Zero and the outside fields 37 to 48 accept only position 1, as chips across several numbers
 * need a start from 1 to 36.
 */
const isPossible = ({ number, placement, nbGigs }: Placement) =>
  Number.isSafeInteger(nbGigs) &&
  nbGigs > 0 &&
  Number.isInteger(number) &&
  number >= 0 &&
  number <= 48 &&
  placement in covers &&
  (placement === 1 || (number > 0 && number <= 36));

/** The numbers that a chip lies on, counted from the one that was touched, by its position there. */
const covers: Record<number, readonly number[]> = {
  1: [0],
  2: [0, 3],
  3: [0, -1, 2, 3],
  4: [0, 1, 3, 4],
  5: [0, -1],
  6: [0, 1],
  7: [0, 1, -2, -3],
  8: [0, -1, -3, -4],
  9: [0, -3],
};
/**
 * Keyed by how many numbers the chip covers, not by its position.
 */
const rates: Record<number, number> = { 1: 10, 2: 7, 4: 5 };
const reds = [1, 3, 5, 7, 9, 12, 14, 16, 18, 19, 21, 23, 25, 27, 30, 32, 34, 36];

/** The fields beside the numbers: what they pay, and when. */
const outside: Record<number, [rate: number, wins: (number: number) => boolean]> = {
  37: [3, (number) => number <= 12],
  38: [2, (number) => number <= 18],
  39: [2, (number) => number % 2 === 1],
  40: [3, (number) => number > 12 && number <= 24],
  41: [2, (number) => reds.includes(number)],
  42: [2, (number) => !reds.includes(number)],
  43: [3, (number) => number > 24],
  44: [2, (number) => number % 2 === 0],
  45: [2, (number) => number > 18],
  46: [3, (number) => number % 3 === 0],
  47: [3, (number) => number % 3 === 2],
  48: [3, (number) => number % 3 === 1],
};

/** What a bet brings, the stake included. */
function payout(bet: readonly Placement[], drawn: number): number {
  // Outside fields are looked up first and lose on 0, even those whose test 0 would pass, such as
  // 44. Other chips compare distances: 2 Doro on 17 at position 4 cover 17, 18, 20 and 21, so a
  // drawn 20 is 3 away and pays 2 × 5 = 10.
  return bet.reduce((sum, { number, placement, nbGigs }) => {
    const field = outside[number];
    if (field) return sum + (drawn > 0 && field[1](drawn) ? nbGigs * field[0] : 0);
    const covered = covers[placement]!;
    return sum + (covered.includes(drawn - number) ? nbGigs * rates[covered.length]! : 0);
  }, 0);
}
