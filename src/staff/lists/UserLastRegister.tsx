import { flag, id, record, text } from '../../shared/net/shapes';
import { CaseRow } from '../shared/CaseRow';
import { isKnown, isWatched } from '../shared/countries';
import { StaffList } from '../shared/StaffList';

const Newcomer = record({
  id,
  nom: text,
  pseudo: text,
  profile_img: text,
  spendTime: text,
  country: text,
  hasVpn: flag,
  disabled: flag,
  banned: flag,
  platform: text,
  date_register: text,
});

/** Who has just joined. */
export default function UserLastRegister() {
  return (
    <StaffList
      path="/app/admin/users/userLastRegistered.php"
      rows="dataUsers"
      row={Newcomer}
      empty="Aucun utilisateur pour le moment"
    >
      {({ id: idUser, nom, pseudo, profile_img: picture, spendTime, country, ...member }) => (
        <CaseRow
          account={idUser}
          picture={picture}
          name={nom}
          pseudo={pseudo}
          note={{ text: `ID : ${idUser}` }}
          facts={[
            [
              { text: `Inscrit : ${member.date_register}` },
              { text: member.platform === 'ios' ? 'iOS' : 'Android' },
              !['', '0'].includes(spendTime) && {
                text: `Temps total : ${spendTime}`,
                tone: 'green',
              },
            ],
            [
              isWatched(country) && { text: '⚠️ ', strong: country, tone: 'orange' },
              !isKnown(country) && { text: '', strong: country, tone: 'teal' },
              member.hasVpn && { text: '⚠️ ', strong: 'VPN Détecté', tone: 'orange' },
              member.disabled && { text: '', strong: 'Verification demandé', tone: 'teal' },
              member.banned && { text: '🚫 ', strong: 'Banni', tone: 'danger' },
            ],
          ]}
        />
      )}
    </StaffList>
  );
}
