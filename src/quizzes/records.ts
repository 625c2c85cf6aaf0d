import { signal } from '../shared/basics/signal';
import type { Read } from '../shared/net/shapes';
import {
  flag,
  id,
  list,
  number,
  numberOrNull,
  record,
  text,
  textOrNull,
  whole,
} from '../shared/net/shapes';
import type { Kind, KindKey } from './kinds';

/** A quiz or a blind test, as lists and its own page show it. */
export const Quiz = whole(
  record({
    id,
    id_user: text,
    pseudo: text,
    profile_img: text,
    title: text,
    icon: text,
    category: text,
    code: text,
    private: flag,
    questions_nb: number,
    partyNb: number,
    alreadyDone: flag,
    /** Its tile is a lower one. */
    mini: flag,
  }),
);
export type Quiz = Read<typeof Quiz>;

/** What a search has brought. */
export interface QuizzesFound {
  of: string;
  rows: Quiz[];
}

/** Each has a field of its own. */
export const fourAnswers = { answer1: text, answer2: text, answer3: text, answer4: text };
export const answerNames = Object.keys(fourAnswers) as (keyof typeof fourAnswers)[];

export const answersOf = (asked: Record<keyof typeof fourAnswers, string>) =>
  answerNames.map((name) => asked[name]);

/** A question as its author edits it; in a blind test it is a song. */
export const Question = record({
  id,
  question: text,
  iconQuestion: textOrNull,
  ...fourAnswers,
  goodAnswer: number,
  title: text,
  icon: text,
  music: text,
});
export type Question = Read<typeof Question>;

export const Ranked = record({
  place: number,
  id_user: id,
  pseudo: text,
  profile_img: text,
  good_answers: numberOrNull,
  points: numberOrNull,
});
export type Ranked = Read<typeof Ranked>;

export interface PastPlayer {
  id: string;
  pseudo: string;
  picture: string;
  good: number;
  points: number;
}

/** Up to six players stand beside each other in a record. */
export function PastParty(value: unknown): { date: string; players: PastPlayer[] } | undefined {
  if (typeof value !== 'object' || value === null) return undefined;
  const fields = value as Record<string, unknown>;
  const players = [1, 2, 3, 4, 5, 6].flatMap((place) => {
    const player = {
      id: text(fields[`id_user${place}`])!,
      pseudo: text(fields[`pseudoUser${place}`])!,
      picture: text(fields[`profileImg${place}`])!,
      good: number(fields[`good_answer_user${place}`])!,
      points: number(fields[`points_user${place}`])!,
    };
    return player.id ? player : [];
  });
  return { date: text(fields.date)!, players };
}

/** The page of the one with this id, whatever its record is called. It needn't hold the id again. */
export function pageOf({ record: name }: Kind, id: string) {
  return record({
    popupShowWelcome: flag,
    [name]: (quiz: unknown) => (quiz ? Quiz({ ...quiz, id }) : undefined),
    dataRanks: list(Ranked),
    dataParties: list(PastParty),
  }) as unknown as (value: unknown) => QuizPage | undefined;
}
type QuizPage = {
  popupShowWelcome: boolean;
  dataRanks: Ranked[];
  dataParties: PastGame[];
} & Record<Kind['record'], Quiz>;
export type PastGame = NonNullable<ReturnType<typeof PastParty>>;

/** Fewer questions can't be played. */
export const fewestQuestions = 3;

export const highestId = (rows: readonly { id: string }[]) =>
  Math.max(0, ...rows.map(({ id }) => Number(id)));

/** After a lost answer: how things stand among the member's own. */
export function lookAmongOwn<Found>(
  { show, record: name }: Kind,
  find: (own: Quiz[]) => Found | null,
) {
  const rows = list(Quiz);
  return {
    path: show.path,
    fields: { type: show.list, showAlreadyPlayed: 1 },
    shape: (value: unknown) =>
      find(rows((value as Record<string, unknown> | null)?.[`${name}Himself`])!),
  };
}

/** Its author has changed one of them, or deleted it (`gone`): lists load anew. */
export const quizzesChanged = signal<{ kind: KindKey; gone?: string }>();

/** pop culture → Pop Culture */
export const titled = (category: string) =>
  category.replace(
    /(^| )(\S)/g,
    (_, space: string, letter: string) => space + letter.toUpperCase(),
  );
