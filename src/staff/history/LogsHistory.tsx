import { id, number, orEmpty, record, text } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { FactText } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';
import { Entry } from '../shared/Entry';
import { Who } from '../shared/Who';

const Attempt = record({
  id,
  identifiant: text,
  ip: text,
  deviceID: text,
  statusCode: number,
  error: text,
  date: text,
});

const Account = record({
  profile_img: text,
  nom: text,
  pseudo: text,
  totalConnexions: number,
  totalConnexionsSuccess: number,
  ip: text,
  ipCreated: text,
  deviceID: text,
  deviceIDCreated: text,
});

/** From where and with what somebody has signed in to an account, or tried to. */
export default function LogsHistory({ route }: ScreenProps<'LogsHistory'>) {
  const { idUser } = route.params;
  return (
    <StaffList
      path="/app/admin/Logs.php"
      fields={{ typeLogs: 'historyConnexionsUser', idUser }}
      rows="dataHistory"
      row={Attempt}
      empty="Aucune connexion"
      more={record({ dataUser: orEmpty(Account) })}
      head={({ dataUser }) => (
        <Who picture={dataUser.profile_img} name={dataUser.nom} pseudo={dataUser.pseudo}>
          <FactText
            text={`${dataUser.totalConnexions} tentatives de connexions au total dont `}
            strong={`${dataUser.totalConnexionsSuccess} réussis`}
          />
          <FactText selectable text="IP actuelle : " strong={dataUser.ip} />
          <FactText selectable text="IP création du compte : " strong={dataUser.ipCreated} />
          <FactText selectable text="deviceID actuel : " strong={dataUser.deviceID} />
          <FactText
            selectable
            text="deviceID création du compte : "
            strong={dataUser.deviceIDCreated}
          />
        </Who>
      )}
    >
      {({ identifiant, ip, deviceID, statusCode, error, date }) => (
        <Entry>
          <FactText selectable text="Identifiant : " strong={identifiant} tone="plain" />
          <FactText selectable text="IP : " strong={ip} tone="plain" />
          <FactText selectable text="DeviceID : " strong={deviceID} tone="plain" />
          <FactText
            selectable
            text="StatusCode : "
            strong={statusCode}
            tone={statusCode === 1 ? 'green' : 'danger'}
          />
          {statusCode !== 1 && <FactText text="Erreur : " strong={error} tone="danger" />}
          <FactText text={date} />
        </Entry>
      )}
    </StaffList>
  );
}
