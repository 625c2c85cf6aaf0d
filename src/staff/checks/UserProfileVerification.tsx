import { id, record, text } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

/** Members who ask for the tick. Those still undecided are there again on the way back. */
export default function UserProfileVerification() {
  return (
    <StaffList
      path="/app/admin/users/userVerifications.php"
      fields={{ type: 'showVerificationsProfile' }}
      rows="dataIdentity"
      row={record({ id_user: id, profile_img: text, pseudo: text })}
      keyOf={(identity) => identity.id_user}
      isFresh
      empty="Pas de vérifications en attente pour le moment..."
    >
      {({ id_user: idUser, profile_img: picture, pseudo }) => (
        <CaseRow
          account={idUser}
          picture={picture}
          pseudo={pseudo}
          actions={[
            {
              label: 'Voir les infos',
              icon: 'card-account-details-outline',
              tone: 'teal',
              onPress: () => pushScreen('UserProfileVerificationShow', { idUser }),
            },
          ]}
        />
      )}
    </StaffList>
  );
}
