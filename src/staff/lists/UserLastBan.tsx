import { id, record, text } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const Banned = record({
  id,
  id_user: id,
  pseudo: text,
  profile_img: text,
  banned_by: text,
  date: text,
  reason: text,
});

/** The latest bans. */
export default function UserLastBan() {
  return (
    <StaffList
      path="/app/admin/users/userBan.php"
      fields={{ lastBan: 1 }}
      rows="dataLastBan"
      row={Banned}
      empty="Aucun utilisateur pour le moment"
    >
      {({ id_user: idUser, pseudo, profile_img: picture, banned_by: by, date, reason }) => (
        <CaseRow
          account={idUser}
          picture={picture}
          pseudo={pseudo}
          facts={[
            { text: `Banni par ${by} - ${date}` },
            { text: 'Raison : ', strong: reason, tone: 'plain' },
          ]}
        />
      )}
    </StaffList>
  );
}
