import { id, numberOr, record, text } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const Answer = record({
  id,
  profile_img: text,
  nom: text,
  pseudo: text,
  answer: text,
  date: text,
  platform: text,
  seen: numberOr(1),
});

/** How members say that they have heard of the app. */
export default function UserQuestionKnowRozider() {
  return (
    <StaffList
      path="/app/admin/users/userQuestionKnowRozider.php"
      rows="dataUsers"
      row={Answer}
      empty="Aucune réponse pour le moment"
    >
      {({ id: idUser, nom, pseudo, profile_img: picture, answer, date, platform, seen }) => (
        <CaseRow
          account={idUser}
          picture={picture}
          name={nom}
          pseudo={pseudo}
          note={{ text: date, strong: seen === 0 ? ' · nouveau' : undefined }}
          facts={[
            { text: answer, tone: 'plain' },
            { text: platform === 'ios' ? 'iPhone' : 'Android' },
          ]}
        />
      )}
    </StaffList>
  );
}
