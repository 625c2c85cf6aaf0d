import { flag, id, number, record, text } from '../../shared/net/shapes';
import { Text } from '../../shared/ui/Text';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const Connected = record({
  id,
  nom: text,
  pseudo: text,
  profile_img: text,
  registerDay: text,
  spendTime: text,
  isOnline: flag,
  last_activity: text,
});

/** Who was there last. */
export default function UserLastConnect() {
  return (
    <StaffList
      path="/app/admin/users/userLastConnected.php"
      rows="dataUsers"
      row={Connected}
      empty="Aucun utilisateur pour le moment"
      more={record({ countConnectedUsers: number })}
      head={({ countConnectedUsers }) => (
        <Text weight="bold" color="online" center>
          {`Connectés : ${countConnectedUsers}`}
        </Text>
      )}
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
              { text: `Depuis ${member.registerDay}j` },
              !['', '0'].includes(spendTime) && { text: spendTime, tone: 'green' },
            ],
            member.isOnline
              ? { text: 'Dernière connexion : ', strong: 'en ligne', tone: 'green' }
              : { text: `Dernière connexion : ${member.last_activity}` },
          ]}
        />
      )}
    </StaffList>
  );
}
