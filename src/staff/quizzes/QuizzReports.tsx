/*
 * Lists the quiz questions that members have reported. Staff can delete the question, delete the
 * report, or press a part to correct it. Deleting goes through `decide`; a correction goes from
 * Question to `edit`, which opens a sheet with functions that build the requests. The sheet sends
 * one, and its `onDone` puts the new value into the question on the card, so the list needn't be
 * loaded again.
 */
import type { Request } from '../../shared/ask/useRequest';
import type { Read } from '../../shared/net/shapes';
import { id, record, text } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import { quizQuestion } from '../../shared/state/quizQuestion';
import { Text } from '../../shared/ui/Text';
import { CaseRow } from '../shared/CaseRow';
import { tellDone } from '../shared/DoneBar';
import { StaffList } from '../shared/StaffList';
import { useFate } from '../shared/useFate';
import type { Part } from './Question';
import { Question } from './Question';

const path = '/app/admin/games_events/quizzReports.php';
/**
 * Two ids must be kept apart here: `id` is the report's, `id_question` the question's. Corrections
 * go by the question, and deleting a question sends both.
 */
const Reported = record({
  id,
  id_user: text,
  pseudo: text,
  profile_img: text,
  message: text,
  id_question: id,
  ...quizQuestion,
});
/**
 * The type shares its name with the shape above, as types and values don't collide in TypeScript.
 */
type Reported = Read<typeof Reported>;

/** Questions of the day that members find wrong. */
export default function QuizzReports() {
  return (
    <StaffList
      path={path}
      fields={{ type: 'showReports' }}
      rows="dataReports"
      row={Reported}
      empty="Pas de signalements de questions VQuizz en attente pour le moment..."
      head={() => (
        <Text color="quiet" center style={{ paddingHorizontal: 16 }}>
          Appuie sur un élément que tu veux modifier (question ou réponses)...
        </Text>
      )}
    >
      {(report, decide) => (
        <CaseRow
          account={report.id_user}
          picture={report.profile_img}
          pseudo={report.pseudo}
          facts={[{ text: report.message, tone: 'orange' }]}
          actions={[
            {
              label: 'Supprimer la question',
              tone: 'danger',
              // The only one of the two decisions with `asks`, as it takes the question away from
              // all players and not just a report from this list.
              onPress: () =>
                decide({
                  path,
                  fields: {
                    type: 'deleteQuestion',
                    idQuestion: report.id_question,
                    idReport: report.id,
                  },
                  asks: {
                    title: 'Supprimer cette question ?',
                    text: 'Elle ne sera plus posée à personne.',
                    button: 'Supprimer',
                  },
                  done: 'Question supprimé',
                }),
            },
            {
              label: 'Supprimer le signalement',
              tone: 'quiet',
              onPress: () =>
                decide({
                  path,
                  // The service wants the report's id under this name.
                  fields: { type: 'deleteReport', idQuestion: report.id },
                  done: 'Signalement supprimé',
                }),
            },
          ]}
        >
          <Corrected report={report} />
        </CaseRow>
      )}
    </StaffList>
  );
}

/** The question, and what staff correct in it. */
function Corrected({ report }: { report: Reported }) {
  // Texts and the right answer are read from `question`, which takes in the corrections, and not
  // from `report`. Otherwise a second edit would start from the old text.
  const [question, change] = useFate(report, report);

  // `cat` names the one field to change, and `value` is text even for `goodAnswer`. Pressing the
  // button on answer 3 sends cat "goodAnswer" with value "3".
  const correction = (cat: Part | 'goodAnswer', value: string, done: string): Request<unknown> => ({
    path,
    fields: { type: 'editQuestion', idQuestion: report.id_question, cat, value },
    unread: true,
    // Runs only once the request is through, so a failed one leaves the card as it was.
    // `goodAnswer` is turned back into a number because Question compares it strictly with the
    // place: "3" would leave no answer marked.
    onDone() {
      change({ [cat]: cat === 'goodAnswer' ? Number(value) : value });
      tellDone(done);
    },
  });
  // Place 0 is the question, any other the number of an answer, as Question hands them on.
  function edit(part: Part, place: number) {
    const title = place ? `Réponse ${place}` : 'Question';
    // Only answers get `isRight` and `setRight`. With `goodAnswer` 1, pressing answer 3 opens
    // "Réponse 3" with `isRight` false, so it can be made the right one. For the question the
    // spread of `false` adds nothing, and the sheet shows no such button.
    openSheet('modalEditQuizReport', {
      title,
      text: question[part],
      // `value` comes trimmed and not blank from the sheet.
      correct: (value) => correction(part, value, `${title} modifié`),
      ...(place > 0 && {
        isRight: place === question.goodAnswer,
        setRight: () => correction('goodAnswer', String(place), 'Bonne réponse modifié'),
      }),
    });
  }
  return <Question question={question} onPress={edit} />;
}
