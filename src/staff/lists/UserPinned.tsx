import { id, record, text } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const Pinned = record({
  id,
  nom: text,
  pseudo: text,
  profile_img: text,
  pseudoUser: text,
  tag: text,
});

/** Members whom the team keeps an eye on. */
export default function UserPinned() {
  return (
    <StaffList
      path="/app/admin/users/userPinned.php"
      rows="dataUsers"
      row={Pinned}
      empty="Aucun utilisateur pour le moment"
    >
      {({ id: idUser, nom, pseudo, profile_img: picture, pseudoUser, tag }, decide) => (
        <CaseRow
          account={idUser}
          isRanked
          picture={picture}
          name={nom}
          pseudo={pseudo}
          facts={[
            { text: `ID : ${idUser}` },
            { text: 'Epinglé par ', strong: pseudoUser, tone: 'orange' },
            { text: tag, tone: 'plain' },
          ]}
          small={[
            {
              label: "Supprimer l'épingle",
              icon: 'trash-can-outline',
              tone: 'danger',
              onPress: () =>
                decide({
                  path: '/app/admin/users/userProfile.php',
                  fields: { setProfileInfos: 1, type: 'tag', value: 'none', idUser },
                  undo: { setProfileInfos: 1, type: 'tag', value: tag, idUser },
                  done: 'Epingle supprimée',
                }),
            },
          ]}
        />
      )}
    </StaffList>
  );
}
