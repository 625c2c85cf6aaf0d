import { dailyQuizzes } from '../records/questions';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { World } from '../world/world';
import { crowd } from './cases';

const complaints = [
  'La bonne réponse n’est pas la bonne',
  'Il y a une faute dans la question',
  'Deux réponses sont justes',
  'Question posée trois fois de suite',
];

/** What waits about the questions of the day; made when staff first look. */
const openQuestions = perWorld((world): true => {
  const luck = new Luck(41);
  const { bank, pending, reports } = dailyQuizzes(world);
  const members = crowd(world);
  for (const question of luck.some(bank, 24)) {
    const author = luck.pick(members).id;
    const id = world.nextId('question report');
    reports.push({ id, author, question: question.id, message: luck.pick(complaints) });
  }
  for (const question of luck.some(bank, 30)) {
    const media = luck.chance(0.3) ? luck.pick(['city.svg', 'beach.svg', 'snow.svg']) : null;
    const id = world.nextId('daily question', 5000);
    const answers = [...question.answers];
    pending.push({ ...question, answers, id, media, author: luck.pick(members).id });
  }
  return true;
});

export const pendingQuestions = (world: World) =>
  openQuestions(world) && dailyQuizzes(world).pending;

export const quizReports = (world: World) => openQuestions(world) && dailyQuizzes(world).reports;
