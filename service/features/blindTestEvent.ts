/*
 * Plays one shared music quiz per world. The first member who connects from its page, while the
 * switch is on, creates the `Evening`; those who follow join the same one. It gathers players,
 * announces the launch, and then leaves the rounds to `QuizParty`, whose messages pass through
 * `tell`. The end hands out prizes and, after a pause, clears the evening, so that the next
 * connection can begin another.
 */
import type { Feature } from '../feature';
import { isSample } from '../parties/lobby';
import { QuizParty } from '../parties/quizParty';
import { songNumbers, songTitle } from '../records/songs';
import { recordOf } from '../relays';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { CommunityGame } from '../world/types';
import type { World } from '../world/world';

const name = 'BTestEvent';
const page = 'BLINDTEST_EVENT';
const title = 'Tubes de l’été';
const songs = 5;
const prizes = [1000, 750, 500];

/** Milliseconds: for members to come (later ones still may), and for the words before the first song. */
const GATHERING = 15_000;
/**
 * Like the gathering, this is multiplied by the world's pace when used; the pause after the end
 * isn't.
 */
const OPENING = 12_000;
/** After so long the next one begins. */
const OVER = 60_000;

/** The blind test of the evening: whoever has the page open plays. */
class Evening extends QuizParty {
  readonly #startsAt;
  /**
   * Tells the opening words from the gathering, as the status is 'searching' in both.
   */
  #isLaunching = false;

  constructor(world: World, here: string) {
    super(world, songGame(), 'alone', here);
    const samples = [...world.members.keys()].filter((id) => isSample(world, id));
    for (const id of samples.slice(0, 8)) this.add(id);
    const gathering = GATHERING * world.switches.pace;
    this.#startsAt = Date.now() + gathering;
    this.timers.after(gathering, () => {
      // Set before `tell`, which sends `show()` along: the message must already say 'launching'.
      this.#isLaunching = true;
      this.tell('startGame');
      this.timers.after(OPENING * world.switches.pace, () => {
        this.#isLaunching = false;
        this.start();
      });
    });
  }

  /**
   * Who comes back keeps their player and score and only gets the new connection. Others are
   * added, even in the middle of the game.
   */
  override arrive(id: number, connection: string): void {
    const player = this.player(id);
    if (player) player.connection = connection;
    else this.add(id, connection);
    // During the opening words the start time has passed, so this gives 0 rather than a negative
    // number.
    const timerLeftMS =
      this.status === 'searching' ? Math.max(0, this.#startsAt - Date.now()) : this.timeLeft;
    const told = { type: 'receiveInfosParty', idUser: id, dataParty: this.show(), timerLeftMS };
    this.world.connected.toMember(id, name, told);
  }

  override tell(type: string, told: { idUser?: number; points?: number } = {}): void {
    const { idUser = 0, points } = told;
    // False for types other than 'votePlayer', which thus carry no player.
    const userInfos = type === 'votePlayer' && { ...this.card(idUser), scoreRound: points };
    const said = { type, dataParty: this.show(), userInfos };
    for (const { id } of this.players) this.world.connected.toMember(id, name, said);
    // Comes after the sending: players hear of the end before the prizes are added.
    if (type === 'endGame') this.#reward();
  }

  #reward(): void {
    // Sorts a copy, so the players keep their order; with equal scores whoever stands earlier in
    // it wins the higher prize.
    const best = this.players.toSorted((one, other) => other.score - one.score);
    prizes.forEach((prize, place) => {
      const member = this.world.members.get(best[place]?.id ?? 0);
      if (member) member.gigs += prize;
    });
    // Until then, whoever connects still joins the finished evening.
    this.world.timers.after(OVER, () => (evenings(this.world).now = null));
  }

  override show() {
    const waiting = this.#isLaunching ? 'launching' : 'waiting';
    return {
      ...super.show(),
      gameStatus: this.status === 'searching' ? waiting : this.status,
      title,
    };
  }
}

function songGame(): CommunityGame {
  const luck = new Luck(22);
  const questions = luck.some(songNumbers, songs).map((song, place) => {
    const others = songNumbers.filter((other) => other !== song);
    const drawn = luck.some([song, ...luck.some(others, 3)], 4);
    // Counted from 1: if 7, 3, 9, 1 are drawn and 9 is the song, `good` is 3. The other three are
    // drawn from a list without the song, so it can't appear twice.
    const good = drawn.indexOf(song) + 1;
    return {
      id: place + 1,
      question: '',
      picture: null,
      answers: drawn.map(songTitle),
      good,
      song,
    };
  });
  const nobody = { id: 0, author: 0, icon: '', category: '', code: '', isPrivate: true };
  return { ...nobody, kind: 'blindtest', title, questions, parties: [] };
}

const evenings = perWorld(() => ({ now: null as Evening | null }));

/** The blind test that the service plays with everybody in the evening. */
export const blindTestEvent: Feature = {
  members: {
    '/app/events/blindtestActions.php?type=loadHome': () => ({
      statusCode: 1,
      btestInfos: { title },
    }),
  },

  events: {
    onConnectedSocket({ from, payload, connection, world, here }) {
      if (from === undefined || recordOf(payload).page !== page) return;
      const kept = evenings(world);
      // The switch only governs the creation. An evening that already runs still takes members
      // when it is off.
      if (world.switches.events.blindTest) kept.now ??= new Evening(world, here);
      kept.now?.arrive(from, connection);
    },

    disconnect({ from, world, connection }) {
      const player = from && evenings(world).now?.player(from);
      // Only the connection with which they last arrived counts; when an older screen closes,
      // nothing changes. The player stays in the game.
      if (player && player.connection === connection) player.connection = undefined;
    },

    [name]({ from, payload, world, reply }) {
      const { type, choosedAnswer, indexCurrentQuestion } = recordOf(payload);
      // The vote counts for `from`, the sender, and not for a member whom the payload may name.
      if (from === undefined || type !== 'votePlayer') return;
      reply(evenings(world).now?.vote(from, Number(choosedAnswer), indexCurrentQuestion));
    },
  },
};
