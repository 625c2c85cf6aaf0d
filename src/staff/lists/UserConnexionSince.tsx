import { id, record, text } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const Returned = record({
  id,
  nom: text,
  pseudo: text,
  profile_img: text,
  spendTime: text,
  connexion_date: text,
  last_activity: text,
});

/** Who has come back after a long time. */
export default function UserConnexionSince() {
  return (
    <StaffList
      path="/app/admin/users/userConnectedSince.php"
      rows="dataUsers"
      row={Returned}
      empty="Aucun utilisateur pour le moment"
    >
      {({ id: idUser, nom, pseudo, profile_img: picture, spendTime, ...member }) => (
        <CaseRow
          account={idUser}
          picture={picture}
          name={nom}
          pseudo={pseudo}
          note={{ text: `ID : ${idUser}` }}
          facts={[
            [
              { text: `Reconnexion après : ${spendTime}`, tone: 'green' },
              !['', '0'].includes(spendTime) && { text: member.connexion_date, tone: 'green' },
            ],
            { text: `Dernière connexion : ${member.last_activity}` },
          ]}
        />
      )}
    </StaffList>
  );
}
