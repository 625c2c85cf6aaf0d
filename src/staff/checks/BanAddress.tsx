import { useRequest } from '../../shared/ask/useRequest';
import type { SheetProps } from '../../shared/open/names';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { FormSheet } from '../shared/FormSheet';
import { Account } from './Account';

/** So many accounts are named; the others are counted. */
const most = 4;

/** Shuts out a network address with everybody behind it, or lets it in again. */
export default function BanAddress({ ip, isBanned, users, onDone }: SheetProps<'modalAdminIP'>) {
  const [send] = useRequest(() => ({
    path: '/app/admin/users/userIP.php',
    fields: { action: isBanned ? 0 : 1, ip },
    sheet: 'closesWhenDone',
    onDone() {
      showToast(`L'IP : ${ip} ${isBanned ? 'a été débannie' : 'a été banni'}`);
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
