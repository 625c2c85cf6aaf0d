import { sendRequest, useRequest } from '../../shared/ask/useRequest';
import type { SheetProps } from '../../shared/open/names';
import { Text } from '../../shared/ui/Text';
import { tellDone } from '../shared/DoneBar';
import { FormSheet } from '../shared/FormSheet';
import { Account } from './Account';

const path = '/app/admin/users/userIP.php';

/** So many accounts are named; the others are counted. */
const most = 4;

/** Shuts out a network address with everybody behind it, or lets it in again. */
export default function BanAddress({ ip, isBanned, users, onDone }: SheetProps<'modalAdminIP'>) {
  const takeBack = () =>
    sendRequest({ path, fields: { action: Number(isBanned), ip }, toast: 'long', onDone });
  const [send] = useRequest(() => ({
    path,
    fields: { action: Number(!isBanned), ip },
    sheet: 'closesWhenDone',
    onDone() {
      tellDone(`L'IP : ${ip} ${isBanned ? 'a été débannie' : 'a été banni'}`, takeBack);
      onDone();
    },
  }));
  return (
    <FormSheet
      title={`IP: ${ip}`}
      notice={
        users.length
          ? 'Comptes associés à cette IP :'
          : 'Aucun comptes est associé à cette adresse IP'
      }
      tone={isBanned ? 'plain' : 'danger'}
      button={isBanned ? "Débannir l'IP" : "Bannir l'IP"}
      icon={isBanned ? 'check' : 'gavel'}
      onSend={() => void send()}
    >
      {users.slice(0, most).map((account) => (
        <Account key={account.id} {...account} />
      ))}
      {users.length > most && (
        <Text color="quiet" center>{`+ ${users.length - most} autres comptes...`}</Text>
      )}
    </FormSheet>
  );
}
