import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { crowd, decideOnce } from '../staff/cases';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { World } from '../world/world';
import { dailyQuizzes, questionRecord } from './dailyQuiz';
import { rowOf } from './staffQueues';

const reported = '/app/admin/games_events/quizzReports.php?type=';
const submitted = '/app/admin/games_events/quizzPending.php?type=';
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

/** What staff decide about the questions of the day. */
export const staffQuizzes: Feature = {
  members: {
    [`${reported}showReports`]: ({ world }) => ({
      statusCode: 1,
      dataReports: quizReports(world).flatMap(({ id, author, question: id_question, message }) => {
        const question = dailyQuizzes(world).bank.find((each) => each.id === id_question);
        const member = world.members.get(author);
        if (!question || !member) return [];
        const who = { id_user: author, ...rowOf(member) };
        return [{ ...questionRecord(question), ...who, id, id_question, message }];
      }),
    }),

    [`${reported}deleteQuestion`](call) {
      const { fields, world } = call;
      const refusal = closeReport(call, 'idReport');
      const { bank } = dailyQuizzes(world);
      const place = bank.findIndex(({ id }) => id === fields.number('idQuestion'));
      if (!refusal && place >= 0) bank.splice(place, 1);
      return refusal;
    },

    /** The report's own id travels under this name. */
    [`${reported}deleteReport`]: (call) => closeReport(call, 'idQuestion'),

    [`${reported}editQuestion`]({ fields, world }) {
      const question = dailyQuizzes(world).bank.find(
        ({ id }) => id === fields.number('idQuestion'),
      );
      if (!question) return refuse(404, 'Cette question n’existe plus');
      const [part, value] = [fields.text('cat'), fields.text('value').trim()];
      const place = Number(/^answer([1-4])$/.exec(part)?.[1]);
      if (!value) return refuse(2, 'Écris quelque chose');
      if (part === 'question') question.question = value;
      else if (place) question.answers[place - 1] = value;
      else if (part === 'goodAnswer' && /^[1-4]$/.test(value)) question.good = Number(value);
      else return refuse(2, 'Ce champ ne peut pas être modifié');
      return undefined;
    },

    [`${submitted}loadHome`]: ({ world }) => ({
      statusCode: 1,
      dataQuestions: pendingQuestions(world).map((question) => {
        const member = world.members.get(question.author);
        return {
          ...questionRecord(question),
          id_user: question.author,
          ...(member && rowOf(member)),
        };
      }),
    }),

    /** 1: members will be asked it. */
    [`${submitted}treat`](call) {
      const { fields, world } = call;
      const pending = pendingQuestions(world);
      const place = pending.findIndex(({ id }) => id === fields.number('idQuestion'));
      const refusal = decideOnce(call, 'question', fields.number('idQuestion'), place >= 0);
      if (refusal) return refusal;
      const [question] = pending.splice(place, 1);
      if (fields.text('status') === '1') dailyQuizzes(world).bank.push(question!);
      return undefined;
    },
  },
};

function closeReport(call: Call, name: string) {
  const id = call.fields.number(name);
  const reports = quizReports(call.world);
  const place = reports.findIndex((report) => report.id === id);
  const refusal = decideOnce(call, 'question report', id, place >= 0);
  if (!refusal) reports.splice(place, 1);
  return refusal;
}
