import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import { paragraphs } from '../world/texts';
import type { World } from '../world/world';

interface DailyQuestion {
  id: number;
  category: string;
  question: string;
  answers: string[];
  /** From 1. */
  good: number;
  media: string | null;
}

/** Members choose among them for their own quizzes too. */
export const quizCategories = paragraphs('dailyQuiz.txt').map(([category = '']) => category);

/** The questions of the day, and what members do with them. */
export const dailyQuizzes = perWorld(() => {
  return {
    bank: sampleQuestions(),
    luck: new Luck(18),
    /** Parties, by day and member. */
    played: new Map<string, number>(),
    /** By member: the questions of their party that are still to be answered. */
    parties: new Map<number, Set<number>>(),
    /** What members have sent in, until the staff accepts it. */
    pending: [] as (DailyQuestion & { author: number })[],
    reports: [] as { id: number; author: number; question: number; message: string }[],
  };
});

/** For what else asks questions, each with its right answer. */
export const someQuestions = (world: World, count: number) =>
  dailyQuizzes(world).luck.some(dailyQuizzes(world).bank, count).map(questionRecord);

export function questionRecord({ id, category, question, answers, good, media }: DailyQuestion) {
  const [answer1, answer2, answer3, answer4] = answers;
  return {
    id,
    category,
    question,
    answer1,
    answer2,
    answer3,
    answer4,
    goodAnswer: String(good),
    media,
  };
}

function sampleQuestions(): DailyQuestion[] {
  const luck = new Luck(101);
  const asked = paragraphs('dailyQuiz.txt').flatMap(([category = '', words = '', ...lines]) => {
    const pairs = lines.map((line) => line.split(' = ') as [string, string]);
    return pairs.map(([thing, right]) => {
      const wrong = pairs.map(([, answer]) => answer).filter((answer) => answer !== right);
      const answers = luck.some([right, ...luck.some(wrong, 3)], 4);
      const good = answers.indexOf(right) + 1;
      return { category, question: words.replace('{}', thing), answers, good, media: null };
    });
  });
  return asked.map((question, place) => ({ ...question, id: place + 1 }));
}

/** A quiz of fewer can’t be played. */
export const FEWEST_QUESTIONS = 3;
