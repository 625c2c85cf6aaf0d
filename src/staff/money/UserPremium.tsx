import { id, record, text, textOrNull } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';

const Holder = record({
  id,
  id_user: id,
  profile_img: text,
  nom: text,
  pseudo: text,
  started: text,
  until: text,
  buy_info: textOrNull,
});

/** Who holds a grade at the moment. */
export default function UserPremium() {
  return (
    <StaffList
      path="/app/admin/economy/userPremium.php"
      fields={{ action: 'showLastPremium' }}
      coded
      counted
      rows={[
        { title: 'Premium', rows: 'dataUsersPremium' },
        { title: 'Detective', rows: 'dataUsersDetective' },
        { title: 'VIP', rows: 'dataUsersVIP' },
      ]}
      row={Holder}
      empty="Aucun membre pour le moment"
    >
      {({ id_user: account, profile_img: picture, nom, pseudo, started, until, buy_info: how }) => (
        <CaseRow
          account={account}
          picture={picture}
          name={nom}
          pseudo={pseudo}
          facts={[
            [
              { text: 'Depuis : ', strong: started, tone: 'green' },
              { text: 'Termine : ', strong: until, tone: 'orange' },
            ],
            how !== null && { text: 'Obtention : ', strong: how },
          ]}
        />
      )}
    </StaffList>
  );
}
