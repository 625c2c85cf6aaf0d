import { id, number, record, text } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { FactText } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';
import { Entry } from '../shared/Entry';
import { Who } from '../shared/Who';

/** On which days a member was there, and for how long. */
export default function UserActivity({ route }: ScreenProps<'UserActivity'>) {
  const { idUser, userInfos } = route.params;
  return (
    <StaffList
      path="/app/admin/users/userActivityShow.php"
      fields={{ loadHistory: 1, idUser }}
      rows="dataHistory"
      row={record({ id, dateFR: text, spendTime: text })}
      empty="Aucune activité"
      more={record({ dataUser: record({ totalConnexions: number }) })}
      head={({ dataUser }) => (
        <Who picture={userInfos.profileImg} name={userInfos.nom} pseudo={userInfos.pseudo}>
          <FactText
            text=""
            strong={`${dataUser.totalConnexions} jours de connexions au total`}
            tone="plain"
          />
        </Who>
      )}
    >
      {({ dateFR, spendTime }) => (
        <Entry>
          <FactText text="" strong={dateFR} tone="green" />
          <FactText text={spendTime} />
        </Entry>
      )}
    </StaffList>
  );
}
