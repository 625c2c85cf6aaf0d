/*
 * Handles reports about daily questions and the questions members have submitted. Two lists feed
 * it, reports and pending questions, and both act on the bank from dailyQuizzes: a report may lead
 * to a question being edited or removed, and an accepted submission is added. Decisions go through
 * decideOnce before a list is changed, and its refusal is passed on as the answer.
 */
import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { dailyQuizzes, questionRecord } from '../records/questions';
import { decideOnce } from '../staff/cases';
import { rowOf } from '../staff/files';
import { pendingQuestions, quizReports } from '../staff/questions';

const reported = '/app/admin/games_events/quizzReports.php?type=';
const submitted = '/app/admin/games_events/quizzPending.php?type=';

/** What staff decide about the questions of the day. */
export const staffQuizzes: Feature = {
  members: {
    [`${reported}showReports`]: ({ world }) => ({
      statusCode: 1,
      dataReports: quizReports(world).flatMap(({ id, author, question: id_question, message }) => {
        const question = dailyQuizzes(world).bank.find((each) => each.id === id_question);
        const member = world.members.get(author);
        // A report whose question has left the bank, or whose author is gone, is not shown.
        if (!question || !member) return [];
        const who = { id_user: author, ...rowOf(member) };
        // Later keys win, so id must follow the question and member fields: it has to be that of
        // the report, with the question's own id under id_question.
        return [{ ...questionRecord(question), ...who, id, id_question, message }];
      }),
    }),

    [`${reported}deleteQuestion`](call) {
      const { fields, world } = call;
      // The report is closed first, and a refusal there leaves the bank alone. Other reports on
      // the same question stay in their list, but showReports skips them once the question is
      // gone.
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
      // "answer3" gives 3, and place - 1 then points at index 2. For another part the match is
      // null and Number(undefined) is NaN, which is falsy and lets the later branches decide.
      const place = Number(/^answer([1-4])$/.exec(part)?.[1]);
      if (!value) return refuse(2, 'Écris quelque chose');
      // The good answer is stored counting from 1, unlike the index into answers. The question is
      // changed in place, and its report stays open until it is closed separately.
      if (part === 'question') question.question = value;
      else if (place) question.answers[place - 1] = value;
      else if (part === 'goodAnswer' && /^[1-4]$/.test(value)) question.good = Number(value);
      else return refuse(2, 'Ce champ ne peut pas être modifié');
      return undefined;
    },

    [`${submitted}loadHome`]: ({ world }) => ({
      statusCode: 1,
      dataQuestions: pendingQuestions(world).map((question) => {
        // Unlike a report, a submission stays visible when its author is gone: spreading undefined
        // adds no fields, and only id_user remains.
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
      // The question leaves the pending list whichever way it is decided. Status "1" moves it to
      // the bank; any other value discards it.
      const [question] = pending.splice(place, 1);
      if (fields.text('status') === '1') dailyQuizzes(world).bank.push(question!);
      return undefined;
    },
  },
};

/**
 * Takes the field name because the two callers send the report's id under different ones. The
 * splice counts on a refusal when place is -1, as it would otherwise remove the last report.
 */
function closeReport(call: Call, name: string) {
  const id = call.fields.number(name);
  const reports = quizReports(call.world);
  const place = reports.findIndex((report) => report.id === id);
  const refusal = decideOnce(call, 'question report', id, place >= 0);
  if (!refusal) reports.splice(place, 1);
  return refusal;
}
