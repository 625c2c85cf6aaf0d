/*
 * Lists the quiz questions waiting for approval, and lets staff accept, delete or look up each.
 * Listing and deciding use the same path, told apart by the field `type`. Both verdicts run
 * through `treat`, while the search only opens the browser and leaves the case as it is.
 */
import { openLink } from '../../platform/browser';
import { id, record, text } from '../../shared/net/shapes';
import { quizQuestion } from '../../shared/state/quizQuestion';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';
import { Question } from './Question';

const path = '/app/admin/games_events/quizzPending.php';
/**
 * The spread adds the fields of the question itself, so the rest of a row can go to Question as it
 * is.
 */
const Pending = record({
  id,
  id_user: text,
  pseudo: text,
  profile_img: text,
  category: text,
  ...quizQuestion,
});

/** Questions that members have sent in for the quiz of the day. */
export default function QuizzPending() {
  return (
    <StaffList
      path={path}
      fields={{ type: 'loadHome' }}
      rows="dataQuestions"
      row={Pending}
      empty="Pas de questions en attente pour le moment..."
    >
      {({ id: idQuestion, pseudo, ...pending }, decide) => {
        // The verdict lies in `status` alone: 1 takes the question into the quiz, -1 deletes it.
        // `done` is just the message for staff.
        const treat = (status: 1 | -1, done: string) =>
          decide({ path, fields: { type: 'treat', status, idQuestion }, done });
        return (
          <CaseRow
            account={pending.id_user}
            picture={pending.profile_img}
            pseudo={pseudo}
            facts={[{ text: pending.category }]}
            actions={[
              {
                label: 'Supprimer',
                icon: 'close',
                tone: 'danger',
                onPress: () => treat(-1, 'La question a été supprimée'),
              },
              {
                label: 'Rechercher',
                icon: 'magnify',
                tone: 'teal',
                onPress: () => void openLink(searchFor(pending.question)),
              },
              {
                label: 'Accepter',
                icon: 'check',
                tone: 'green',
                onPress: () => treat(1, 'La question a été intégrée aux quizz'),
              },
            ]}
          >
            <Question question={pending} />
          </CaseRow>
        );
      }}
    </StaffList>
  );
}

/**
 * Words are encoded one by one and joined with "+", which stands for a space in a query. "a & b?"
 * becomes "a+%26+b%3F", and a plus sign in the question becomes %2B, so it isn't taken for a
 * space. Being a `const` below its user is fine, as it is first called on a press.
 */
const searchFor = (question: string) =>
  'https://www.google.com/search?q=' + question.split(' ').map(encodeURIComponent).join('+');
