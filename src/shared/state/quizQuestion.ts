import { number, text, textOrNull } from '../net/shapes';

/** Of every record that holds a question with four answers. */
export const quizQuestion = {
  question: text,
  answer1: text,
  answer2: text,
  answer3: text,
  answer4: text,
  /** From 1. */
  goodAnswer: number,
  media: textOrNull,
};
