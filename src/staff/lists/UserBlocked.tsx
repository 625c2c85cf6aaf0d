import { id, number, record, text } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const Blocked = record({
  id,
  id_blocked: id,
  nom: text,
  pseudo: text,
  profile_img: text,
  nbr_doublon: number,
});

/** Whom many members have blocked today. */
export default function UserBlocked() {
  return (
    <StaffList
      path="/app/admin/users/userBlocked.php"
      rows="dataUsers"
      row={Blocked}
      empty="Aucun utilisateur pour le moment"
    >
      {({ id_blocked: idUser, nom, pseudo, profile_img: picture, nbr_doublon: times }) => (
        <CaseRow
          account={idUser}
          picture={picture}
          name={nom}
          pseudo={pseudo}
          note={{ text: `ID : ${idUser}` }}
          facts={[{ text: 'Bloqué ', strong: `${times} fois aujourd'hui`, tone: 'danger' }]}
        />
      )}
    </StaffList>
  );
}
