/*
 * Deals the daily quiz, marks its answers, and takes in members' own questions and their reports.
 * The state is shared through dailyQuizzes(world): the bank, the open party of each member, the
 * parties played per day, and what is pending or reported. Loading a quiz opens a party as a set
 * of question ids, and each answer takes its id out of that set. An answer therefore counts only
 * after a load, and only once.
 */
import type { Feature } from '../feature';
import { refuse, unlessSuspended } from '../feature';
import { keepFile } from '../medias';
import { keepResult } from '../records/gameResults';
import { dailyQuizzes, questionRecord, quizCategories } from '../records/questions';
import { today } from '../time';
import type { World } from '../world/world';

const path = '/app/games/quizzActions.php?type=';
const perParty = 5;
const perDay = 5;

/** The quiz of the day: parties of five questions, each answer counted once. */
export const dailyQuiz: Feature = {
  members: {
    [`${path}loadHomeQuizz`]: ({ member, world }) => ({
      statusCode: 1,
      remainParty: String(leftFor(world, member.id)),
    }),

    [`${path}loadQuizz`]({ fields, member, world }) {
      const { bank, luck, parties, played } = dailyQuizzes(world);
      const category = fields.text('category');
      // The category arrives as text, and the word "null" stands for no choice: the whole bank
      // fits then.
      const fitting = bank.filter((each) => category === 'null' || each.category === category);
      if (!fitting.length) return refuse(4, 'Cette catégorie est vide', 'This category is empty');
      // A party that never reached its player isn't taken from them.
      const isUntouched = parties.get(member.id)?.size === perParty;
      // Answers remove ids from the set, so five left means that none was answered. Such a party
      // is replaced without being counted again, even when the day's parties are used up.
      if (!isUntouched) {
        if (!leftFor(world, member.id)) {
          return refuse(
            4,
            'Tu as joué toutes tes parties du jour : reviens demain !',
            'You have played all your parties of today: come back tomorrow!',
          );
        }
        // The key holds the day, so a new day starts from no entry and nothing has to be reset.
        const key = todayOf(member.id);
        played.set(key, (played.get(key) ?? 0) + 1);
      }
      const drawn = luck.some(fitting, perParty);
      // Replaces the former party: answers to its questions no longer count unless they are drawn
      // again.
      parties.set(member.id, new Set(drawn.map(({ id }) => id)));
      return { statusCode: 1, dataQuestions: drawn.map(questionRecord) };
    },

    [`${path}setQ`]({ fields, member, world }) {
      const { bank, parties } = dailyQuizzes(world);
      const id = fields.number('value2');
      // delete() both checks and uses up the question: it is true only for an id still open. A
      // wrong answer uses it up as well, so there is no second try.
      if (!parties.get(member.id)?.delete(id)) return undefined;
      if (bank.find((each) => each.id === id)?.good !== fields.number('value1')) return undefined;
      member.gigs += 2;
      keepResult(world, { game: 'quizz_day', players: [member.id], winners: [member.id] });
      return undefined;
    },

    [`${path}sendQuizz`]: unlessSuspended(({ fields, files, member, world }) => {
      const { pending } = dailyQuizzes(world);
      const [category, question] = [fields.text('category'), fields.text('question')];
      const answers = [1, 2, 3, 4].map((place) => fields.text(`answer${place}`));
      const good = fields.number('goodAnswer');
      // `goodAnswer` counts from 1: 3 points to answers[2]. With 0 or 5 the lookup finds
      // undefined, and the question is refused like one with a blank text.
      const isWhole = [question, ...answers].every((text) => text.trim()) && answers[good - 1];
      if (!isWhole || !quizCategories.includes(category)) {
        return refuse(4, 'Cette question n’est pas complète', 'This question isn’t complete');
      }
      const media = files.media ? keepFile(world, files.media, 'games/quizz_medias') : null;
      if (files.media && !media) {
        return refuse(4, 'Cette image ne peut pas être lue', 'This picture can’t be read');
      }
      // Sent again because its answer was lost.
      if (pending.some((each) => each.author === member.id && each.question === question)) {
        return undefined;
      }
      const id = world.nextId('daily question', 5000);
      pending.push({ id, category, question, answers, good, media, author: member.id });
      return undefined;
    }),

    [`${path}report`]({ fields, member, world }) {
      const { bank, reports } = dailyQuizzes(world);
      const question = fields.number('idQuestion');
      const message = fields.text('message');
      if (!message.trim() || !bank.some(({ id }) => id === question)) {
        return refuse(4, 'Cette question n’existe plus', 'This question is gone');
      }
      // A repeated report of the same question by the same member is accepted but not stored
      // again.
      const isThere = reports.some(
        (each) => each.author === member.id && each.question === question,
      );
      if (!isThere) {
        const id = world.nextId('question report');
        reports.push({ id, author: member.id, question, message });
      }
      return undefined;
    },
  },
};

const todayOf = (id: number) => `${today()} ${id}`;

/**
 * Two parties played leave three, no entry leaves all five, and the result never falls below zero.
 */
const leftFor = (world: World, id: number) =>
  Math.max(0, perDay - (dailyQuizzes(world).played.get(todayOf(id)) ?? 0));
