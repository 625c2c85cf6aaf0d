import type { Feature, LiveEvent } from '../feature';
import { refuse, unlessSuspended } from '../feature';
import { isSample } from '../parties/lobby';
import { grantGrade } from '../records/grades';
import { someQuestions } from '../records/questions';
import { recordOf } from '../relays';
import type { Stop } from '../timers';
import { pay } from '../trades';
import { perWorld } from '../world/perWorld';
import type { World } from '../world/world';

const path = '/app/events/dezarodaderActions.php?type=';
const price = 20;

/** Seconds: from the last sign-up to the launch, and to answer. */
const COUNTDOWN = 10;
const ROUND = 10;
/** Milliseconds: until sample players answer, to see the right answer, and to come back after the line was cut. */
const THINKING = 3000;
const ANSWER = 2500;
const RETURN = 10_000;
/** After so long the next quiz takes sign-ups. */
const OVER = 60_000;

/** After which question the sample players are out. */
const script = [2, 3, 5, 7, 8, 12];
const QUESTIONS = 20;

/** One quiz, from its sign-ups to its ranking. */
class Quiz {
  /** 0 takes sign-ups, 1 is about to start, 2 runs, 3 is over. */
  status = 0;
  readonly registered: Set<number>;
  readonly questions;
  /** Who has the page open, each by their connection. */
  readonly viewers = new Map<number, string>();
  players: number[] = [];
  readonly places = new Map<number, number>();
  at = 0;
  #isOpen = false;
  #answered = new Set<number>();
  /** How many questions each player has let pass. */
  readonly #missed = new Map<number, number>();
  /** After which question each of them is out. */
  readonly #samples;
  readonly #timers;
  #clock: Stop | undefined;

  constructor(private readonly world: World) {
    this.#timers = world.timers.part();
    const samples = [...world.members.keys()].filter((id) => isSample(world, id));
    const last = samples.slice(-script.length);
    this.#samples = new Map(last.map((id, place) => [id, script[place]!]));
    this.registered = new Set(last);
    this.questions = someQuestions(world, QUESTIONS);
  }

  tell(event: string, payload: unknown): void {
    for (const id of this.viewers.keys()) this.world.connected.toMember(id, event, payload);
  }

  /** Each sign-up gives others time for theirs. */
  join(id: number): void {
    this.registered.add(id);
    this.status = 1;
    this.tell('WVQAskOnline', {});
    this.#count(COUNTDOWN, 'WVQTimerBeforeLaunch', () => this.#launch());
  }

  #count(from: number, event: string, end: () => void): void {
    let left = from;
    this.#clock?.();
    this.#clock = this.#timers.every(1000, () => {
      left -= 1;
      if (left > 0) return this.tell(event, left);
      this.#clock?.();
      this.tell(event, 0);
      end();
    });
    this.tell(event, left);
  }

  #launch(): void {
    this.players = [...this.registered].filter(
      (id) => this.viewers.has(id) || this.#samples.has(id),
    );
    this.status = 2;
    this.tell('WVQLaunch', { dataUsers: this.#list() });
    this.#open();
  }

  #list() {
    return this.players.map((idUser) => ({ idUser }));
  }

  #open(): void {
    this.#isOpen = true;
    this.#answered = new Set();
    this.#count(ROUND, 'WVQTimerRound', () => this.#close());
    this.#timers.after(THINKING * this.world.switches.pace, () => {
      for (const id of this.#samples.keys()) this.#answered.add(id);
      this.#hasten();
    });
  }

  answer(id: number): void {
    if (this.status !== 2 || !this.players.includes(id)) return;
    this.#answered.add(id);
    this.#hasten();
  }

  /** Nobody waits for a clock once everybody has answered. */
  #hasten(): void {
    const isWaiting = this.players.some((player) => !this.#answered.has(player));
    if (!this.#isOpen || isWaiting) return;
    this.#clock?.();
    this.#clock = this.#timers.after(1000 * this.world.switches.pace, () => {
      this.tell('WVQTimerRound', 0);
      this.#close();
    });
  }

  #close(): void {
    this.#isOpen = false;
    for (const id of this.players) {
      if (!this.#answered.has(id)) this.#missed.set(id, (this.#missed.get(id) ?? 0) + 1);
    }
    for (const [id, last] of this.#samples) if (last === this.at + 1) this.takeOut(id);
    if (this.status !== 2) return;
    this.#clock = this.#timers.after(ANSWER * this.world.switches.pace, () => {
      this.at += 1;
      if (this.at >= this.questions.length) return this.#decide();
      this.tell('WVQNextQuestion', { indexCurrentQuestion: this.at });
      this.#open();
    });
  }

  /** Without further questions, whoever has let the fewest pass wins. */
  #decide(): void {
    const missed = (id: number) => this.#missed.get(id) ?? 0;
    const last = this.players.toSorted((one, other) => missed(other) - missed(one));
    for (const id of last.slice(0, -1)) this.takeOut(id);
    if (last.length < 2) this.#finish();
  }

  takeOut(id: number): void {
    if (this.status !== 2 || !this.players.includes(id)) return;
    this.#place(id);
    if (this.players.length > 1) this.#hasten();
    else this.#finish();
  }

  /** Nobody is left to play against. */
  #finish(): void {
    for (const winner of this.players) this.#place(winner);
    this.status = 3;
    this.#clock?.();
    this.#timers.after(OVER, () => {
      quizzes(this.world).now = null;
      this.#timers.end();
    });
  }

  #place(id: number): void {
    const finishPlace = this.players.length;
    const member = this.world.person(id);
    this.places.set(id, finishPlace);
    this.players = this.players.filter((player) => player !== id);
    if (finishPlace === 1) grantGrade(this.world, member, 'detective', 7, 'DezarODader');
    member.gigs += [0, 0, 1500, 750][finishPlace] ?? 0;
    this.tell('WVQDeleteParticipants', { idUser: id, finishPlace });
  }

  /** A sample player who is there in person plays for themselves. */
  greet(id: number): void {
    if (this.status < 2 && this.#samples.delete(id)) this.registered.delete(id);
  }

  arrive(id: number, connection: string): void {
    if (this.viewers.get(id) === connection) return;
    this.greet(id);
    this.viewers.set(id, connection);
    if (this.status === 1 && this.registered.has(id)) {
      this.world.connected.toMember(id, 'WVQAskOnline', {});
    }
  }

  /** A line may break for a moment. */
  miss(id: number, connection: string): void {
    if (this.viewers.get(id) !== connection) return;
    this.viewers.delete(id);
    this.#timers.after(RETURN, () => !this.viewers.has(id) && this.takeOut(id));
  }

  show(member: number) {
    return {
      alreadyStarted: Number(this.status === 2 && !this.places.has(member)),
      isBeta: 0,
      statusParticipate: Number(this.registered.has(member)),
      statusParty: this.status,
      participantsShow: [...this.registered].map((id) => this.world.person(id).picture),
      dataQuestions: this.questions,
      indexCurrentQuestion: this.at,
      dataUsers: this.#list(),
      finishPlace: this.places.get(member) ?? null,
    };
  }
}

const quizzes = perWorld(() => ({ now: null as Quiz | null }));

/** There is one as long as the event is switched on. */
function quizOf(world: World): Quiz | null {
  const kept = quizzes(world);
  if (world.switches.events.dezarodader) kept.now ??= new Quiz(world);
  return kept.now;
}

/** What a member tells of themselves; whoever they name. */
const own = (act: (quiz: Quiz, id: number, event: LiveEvent) => void) => (event: LiveEvent) => {
  const quiz = quizOf(event.world);
  if (quiz && event.from !== undefined) act(quiz, event.from, event);
};

const closed = () =>
  refuse(
    4,
    'Les inscriptions ouvrent mercredi, un peu avant 21h',
    'You can sign up on Wednesday, a little before 9pm',
  );

/** The weekly quiz: one wrong answer too many and a member is out; the last one wins. */
export const weeklyQuiz: Feature = {
  members: {
    [`${path}loadHome`]({ member, world }) {
      const quiz = quizOf(world);
      if (!quiz) return closed();
      quiz.greet(member.id);
      return { statusCode: 1, ...quiz.show(member.id) };
    },

    [`${path}participate`]: unlessSuspended((call) => {
      const { member, world } = call;
      const quiz = quizOf(world);
      if (!quiz) return closed();
      if (quiz.status > 1) {
        return refuse(4, 'Il est trop tard pour participer', 'It’s too late to take part');
      }
      if (!quiz.registered.has(member.id)) {
        const refusal = pay(call, price);
        if (refusal) return refusal;
        quiz.join(member.id);
      }
      return { statusCode: 1, statusParty: quiz.status };
    }),

    [`${path}getRanks`]({ world }) {
      const places = [...(quizOf(world)?.places ?? [])].sort(([, one], [, other]) => one - other);
      return {
        statusCode: 1,
        dataRanks: places.map(([id, place]) => {
          const { pseudo, picture } = world.person(id);
          return { id, place, pseudo, profile_img: picture };
        }),
      };
    },
  },

  events: {
    onConnectedSocket: own((quiz, id, { payload, connection }) => {
      if (recordOf(payload).page === 'WVQUIZZ') quiz.arrive(id, connection);
    }),
    // Their page may have been open before there was a quiz.
    WVQNewOnPage: own((quiz, id, { connection }) => quiz.arrive(id, connection)),
    disconnect: own((quiz, id, { connection }) => quiz.miss(id, connection)),
    WVQFinishRoundUsers: own((quiz, id) => quiz.answer(id)),
    WVQDeleteParticipants: own((quiz, id) => quiz.takeOut(id)),
  },
};
