import { signal } from '../../shared/basics/signal';
import type { Read, Shape } from '../../shared/net/shapes';
import {
  byKind,
  changed,
  flag,
  id,
  kind,
  list,
  number,
  numberOr,
  otherwise,
  record,
  text,
  textOrNull,
} from '../../shared/net/shapes';
import { BacSettings } from '../handOver';
import type { Room } from '../room/game';

/** Nothing more can be written in this round: the sheet for a word goes, whatever lies above it stays. */
export const wordsOver = signal();

/** Everybody looks for five words with the letter of the round, and judges those of the others. */
export interface Bac {
  partySettings: BacSettings;
  /** The letters that this party has had. */
  oldLetters: readonly string[];
  /** From 1. */
  currentRound: number;
  phase: 'words' | 'correction' | 'votes' | 'ranking';
  /** Seconds left to find words, and to judge those of a player. */
  timer: number;
  timerVotes: number;
  /** Who ended the round before its time. */
  pseudoUserStopped: string | null;
  /** Whose words are judged: their place among the players. */
  statusPageVotes: number;
  showResults: boolean;
  answers: Readonly<Record<string, Answers>>;
  ranksRound: readonly Score[];
  ranksFinal: readonly Score[];
}

/** A player's word for each category, with who has judged it and who finds it good. */
export type Answers = readonly Answer[];
export interface Answer {
  word: string;
  judges: readonly string[];
  valid: readonly string[];
}

const Score = record({ idUser: id, profileImg: text, pseudoUser: text, nbPoints: number });
export type Score = Read<typeof Score>;

export const roundTime = 59;
export const longestWord = 20;
/** Nobody can type more: what is longer is no word. */
const word = changed(text, (typed) => (typed.length > longestWord ? '' : typed));
export const categories = [1, 2, 3, 4, 5] as const;
export const noAnswers: Answers = categories.map(() => ({ word: '', judges: [], valid: [] }));

export const defaultSettings: BacSettings = {
  random: true,
  words: [],
  rounds: 1,
  letter: '',
  partyID: '',
};

/** Lists and words by category, as devices tell them: `category1`, `category1AllVotes`. */
const byCategory = <Value>(shape: Shape<Value>, ending = ''): Shape<Value[]> => {
  const read = record(
    Object.fromEntries(categories.map((number) => [`category${number}${ending}`, shape])),
  );
  return (value) => {
    const found = read(value ?? {}) as Record<string, Value> | undefined;
    return found && categories.map((number) => found[`category${number}${ending}`]!);
  };
};

const Told = record({
  idUser: id,
  words: byCategory(word),
  userVotes: (value) => {
    const valid = byCategory(list(id))(value)!;
    const judges = byCategory(list(id), 'AllVotes')(value)!;
    return { valid, judges };
  },
});

/** Read out of what the friends' lobby hands over, the start of a party, and the party as told later. */
export const bacTable: Shape<Bac> = changed(
  record({
    partySettings: otherwise((value) => BacSettings(value) ?? null, defaultSettings),
    oldLetters: list(text),
    currentRound: numberOr(1),
    partyStatus: number,
    showCorrectionsDesc: flag,
    timer: numberOr(roundTime),
    timerVotes: number,
    pseudoUserStopped: textOrNull,
    statusPageVotes: number,
    showResults: flag,
    playersInfos: list(Told),
    ranksRound: list(Score),
    ranksFinal: list(Score),
  }),
  ({ partyStatus, showCorrectionsDesc, playersInfos, oldLetters, ...told }) => ({
    ...told,
    oldLetters: oldLetters.length ? oldLetters : [told.partySettings.letter],
    phase:
      partyStatus === 3
        ? 'ranking'
        : partyStatus !== 4 && !(partyStatus < 0 && told.showResults)
          ? 'words'
          : showCorrectionsDesc
            ? 'correction'
            : 'votes',
    answers: Object.fromEntries(
      playersInfos.map(({ idUser, words, userVotes: { valid, judges } }) => [
        idUser,
        words.map((word, place) => ({ word, valid: valid[place]!, judges: judges[place]! })),
      ]),
    ),
  }),
);

export function tellBac({ stage, players, playersInfos, table }: Room<Bac>): object {
  const { phase, answers, ...told } = table;
  const status = { words: 2, correction: 4, votes: 4, ranking: 3 }[phase];
  return {
    ...told,
    partyStatus: stage === 'opening' ? 1 : status,
    statusPage: 1,
    showCorrectionsDesc: phase === 'correction',
    // What those who watch with an earlier version of the app begin with.
    ...{ categorySelected: 0, category: '', categorySelectedWords: 0, categoriesBac: [] },
    wordsCategories: Object.fromEntries(categories.map((number) => [`category${number}`, ''])),
    playersInfos: playersInfos.map((player) => {
      const own = answers[player.idUser] ?? noAnswers;
      const told = (value: (answer: Answer) => unknown, ending = '') =>
        Object.fromEntries(
          own.map((each, place) => [`category${place + 1}${ending}`, value(each)]),
        );
      return {
        ...player,
        disconnected: !players.includes(player.idUser),
        words: told(({ word }) => word || null),
        userVotes: { ...told(({ valid }) => valid), ...told(({ judges }) => judges, 'AllVotes') },
      };
    }),
  };
}

/** What players tell each other. */
const by = { idUserSession: id, newVersion: number };
export const BacPlayed = byKind('type', {
  word: record({ type: kind('word'), ...by, category: number, value: word }),
  stop: record({ type: kind('stop'), ...by }),
  vote: record({ type: kind('vote'), ...by, idElseUser: id, value: number, category: number }),
  nextLetter: record({ type: kind('nextLetter'), ...by, letter: text }),
});
export type BacPlayed = Read<typeof BacPlayed>;
