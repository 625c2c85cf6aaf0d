import type { Effect, LineEvent, Step } from '../../shared/ask/useParty';
import type { Read, Shape } from '../../shared/net/shapes';
import { id, number, oneOf, orNull, record, text } from '../../shared/net/shapes';
import type { Answering, Clock, Me } from '../play/answering';
import { judged, ranked } from '../play/answering';
import { Party as AnyParty } from '../play/party';

/** The blind test of the evening, as the service tells it: one party for everybody. */
const Party = record({
  ...AnyParty.entries,
  title: text,
  gameStatus: oneOf(['waiting', 'launching', 'running', 'finished'], 'waiting'),
});
export type Party = Read<typeof Party>;

/** Everything that the service says, on one event. */
const Said = record({
  type: text,
  /** "all", or a member's id. */
  idUser: text,
  timerLeftMS: number,
  dataParty: orNull(Party),
  userInfos: orNull(record({ idUser: id, profile_img: text, scoreRound: number })),
});
type Said = Read<typeof Said>;

/** Somebody else's answer, which floats by. */
export interface Vote {
  key: number;
  profile_img: string;
  scoreRound: number;
}

export interface Evening extends Answering {
  /** Of the line by which the service reaches the member. */
  socketID?: string;
  party: Party | null;
  clock: Clock | null;
  /** Seconds before the party; below 0 when nobody has said. */
  startsIn: number;
  votes: Vote[];
  isReconnecting: boolean;
  /** How often the service has been asked in vain how the party stands. */
  asked: number;
}

export type EveningEvent =
  | { type: 'said'; said: Said }
  | { type: 'choose'; choice: number }
  | { type: 'tick' }
  | { type: 'passed'; key: number }
  /** Nothing has been heard of the party for too long. */
  | { type: 'silence' };

export type EveningAct =
  | { do: 'say'; words: 'voteLost' | 'noReturn' }
  | { do: 'sound'; name: 'good_answer_quizz' | 'negative' | 'result' }
  | { do: 'vibrate' }
  | { do: 'win'; doro: number };

type EveningStep = Step<Evening, EveningEvent, EveningAct>;

const name = 'BTestEvent';
export const page = 'BLINDTEST_EVENT';
/** Milliseconds to answer. */
const round = 10_000;
/** So long after a bell, or between two rounds, the service is asked how things stand. */
const patience = 8000;
/** So often in a row; then the party counts as lost. */
const tries = 3;

/** More of them can't be told apart. */
const mostVotes = 20;

/** In Doro, for the first three. */
export const prizes = [1000, 750, 500];

export const isOn = ({ party }: Evening) => party?.gameStatus === 'running';

export const firstEvening = (me: Me): Evening => ({
  me,
  party: null,
  answer: null,
  clock: null,
  startsIn: -1,
  votes: [],
  isReconnecting: false,
  asked: 0,
});

/** Everything that can happen on the page of the evening's blind test, and what follows from it. */
export function eveningStep(evening: Evening, event: EveningEvent | LineEvent): EveningStep {
  switch (event.type) {
    // The line announces the page by itself, and the service answers with the party.
    case 'connected':
      return [{ ...evening, socketID: event.socketID }, ...watch()];
    case 'cut':
    case 'back':
      return [{ ...evening, isReconnecting: isOn(evening) }];
    case 'silence':
      return askAgain(evening);
    case 'tick': {
      const startsIn = evening.startsIn - 1;
      return startsIn < 0 ? [{ ...evening, startsIn: 0 }] : [{ ...evening, startsIn }, tick];
    }
    case 'passed':
      return [{ ...evening, votes: evening.votes.filter(({ key }) => key !== event.key) }];
    case 'choose':
      return choose(evening, event.choice);
    case 'replied':
      return judged(evening, Number(event.to), event.answer);
    case 'said':
      return hear(evening, event.said);
    default:
      return [evening];
  }
}

const tick = { after: 1000, tell: { type: 'tick' }, as: 'count' } as const;

const watch = (after = patience): Effect<EveningEvent, EveningAct>[] => [
  { after, tell: { type: 'silence' }, as: 'silence' },
];

/** To announce oneself is to ask how the party stands. */
function askAgain(evening: Evening): EveningStep {
  if (evening.party?.gameStatus === 'finished') return [evening];
  const { me, socketID: socket } = evening;
  const question = { send: 'onConnectedSocket', bare: { idUser: me.idUser, page, socket } };
  if (!isOn(evening)) return [evening, question, ...watch()];
  const asked = evening.asked + 1;
  if (asked <= tries) {
    return [{ ...evening, asked, isReconnecting: true }, question, ...watch()];
  }
  const anew = { ...firstEvening(me), socketID: socket };
  return [anew, { do: 'say', words: 'noReturn' }, ...watch()];
}

function choose(evening: Evening, choice: number): EveningStep {
  const { me, party, answer } = evening;
  // One at a time, and only while the song is asked for.
  if (!party || !isOn(evening) || party.roundStatus !== 'question' || answer) return [evening];
  const { indexCurrentQuestion: index } = party;
  const bare = {
    type: 'votePlayer',
    idUser: me.idUser,
    choosedAnswer: choice,
    // An answer that comes late isn't taken for one to the next song.
    indexCurrentQuestion: index,
    userInfos: me,
  };
  return [
    { ...evening, answer: { choice, index, points: null, good: 0 } },
    { send: name, bare, as: String(index) },
  ];
}

function hear(evening: Evening, said: Said): EveningStep {
  const { me, answer } = evening;
  if (said.type === 'votePlayer') {
    if (!said.userInfos || !isOn(evening)) return [evening];
    const key = (evening.votes.at(-1)?.key ?? 0) + 1;
    const votes = [...evening.votes, { ...said.userInfos, key }].slice(-mostVotes);
    return [{ ...evening, votes }];
  }
  // The ranking stays until the member leaves it.
  if (!said.dataParty || evening.party?.gameStatus === 'finished') return [evening];
  const party = withMe(said.dataParty, me);
  const next: Evening = {
    ...evening,
    party,
    clock: null,
    startsIn: -1,
    isReconnecting: false,
    asked: 0,
  };
  const { timerLeftMS: left } = said;

  switch (said.type) {
    case 'receiveInfosParty': {
      if (!['all', me.idUser].includes(said.idUser)) return [evening];
      if (party.gameStatus === 'finished') return [next, { stop: 'silence' }];
      if (party.gameStatus === 'waiting') {
        if (left <= 0) return [next, { stop: 'count' }, { stop: 'silence' }];
        return [{ ...next, startsIn: Math.floor(left / 1000) }, tick, ...watch(left + patience)];
      }
      // An answer to the song that is still asked for stays given.
      const isSame = answer?.index === party.indexCurrentQuestion;
      const clock = party.roundStatus === 'question' ? clockOf(evening, left) : null;
      return [{ ...next, answer: isSame ? answer : null, clock }, ...watch(left + patience)];
    }
    case 'startGame':
      return [next, { stop: 'count' }, ...watch(opening + patience)];
    case 'startRound':
      return [
        { ...next, answer: null, votes: [], clock: clockOf(evening, round) },
        ...watch(round + patience),
      ];
    case 'endRound': {
      const hasScored = party.dataUsers.some(
        ({ idUser, scoreRound }) => idUser === me.idUser && scoreRound,
      );
      if (hasScored || (answer && answer.points !== null)) return [next, ...watch()];
      return [next, ...watch(), { do: 'sound', name: 'negative' }, { do: 'vibrate' }];
    }
    case 'endGame': {
      const prize = prizes[rankIn(party, me) - 1];
      return [
        next,
        { stop: 'silence' },
        { do: 'sound', name: 'result' },
        ...(prize ? [{ do: 'win', doro: prize } as const] : []),
      ];
    }
    default:
      return [evening];
  }
}

/** Milliseconds for the words before the first song. */
const opening = 13_000;

const clockOf = ({ clock }: Evening, left: number): Clock => ({
  key: (clock?.key ?? Date.now()) + 1,
  left,
  of: left,
});

/** Whoever has just come stands among the players, without points. */
function withMe(party: Party, me: Me): Party {
  const { dataUsers, gameStatus } = party;
  if (gameStatus !== 'running' || dataUsers.some(({ idUser }) => idUser === me.idUser)) {
    return party;
  }
  const score = { scoreGlobal: 0, scoreRound: 0, scoreRoundSec: null };
  const own = { ...me, ...score, isLeft: false, isDisconnected: false };
  return { ...party, dataUsers: [...dataUsers, own] };
}

/** From 1; 0 for who hasn't played. */
export const rankIn = ({ dataUsers }: Party, { idUser }: Me): number =>
  ranked(dataUsers, 'scoreGlobal').find((player) => player.idUser === idUser)?.rank ?? 0;

export const hears: Record<string, Shape<EveningEvent>> = {
  [name]: (value) => {
    const said = Said(value);
    return said && { type: 'said', said };
  },
};
