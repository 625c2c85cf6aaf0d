import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { flag, id, list, record, text } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import { SearchField } from '../../shared/ui/SearchField';
import { ActionButton } from '../shared/Actions';
import { FactText } from '../shared/CaseRow';
import { Entry } from '../shared/Entry';
import { StaffList } from '../shared/StaffList';
import { Account } from './Account';

const Address = record({
  id,
  ip: text,
  date: text,
  isBanned: flag,
  users: list(record({ id, pseudo: text, profile_img: text })),
});

/** From which network addresses accounts come, and which are banned. */
export default function UserIP() {
  const [typed, setTyped] = useState('');
  const sought = typed.trim();
  return (
    <View style={styles.page}>
      <SearchField
        label="Rechercher une adresse IP"
        value={typed}
        onChangeText={setTyped}
        style={styles.search}
      />
      <StaffList
        path="/app/admin/users/userIP.php"
        fields={sought ? { IPSearch: sought } : { loadHome: 1 }}
        filter={sought}
        rows={
          sought
            ? 'dataSearchedIP'
            : [
                { title: 'IP Identiques', rows: 'dataSameIP' },
                { title: 'IP Bannies', rows: 'dataLastBannedIP' },
              ]
        }
        row={Address}
        empty="Aucune adresse"
      >
        {(address, _, { refresh }) => (
          <Entry>
            <View style={styles.head}>
              <View style={styles.words}>
                <FactText selectable text="IP : " strong={address.ip} tone="plain" />
                {address.date !== '' && <FactText text={address.date} />}
              </View>
              <View style={styles.button}>
                <ActionButton
                  label={address.isBanned ? 'Débannir' : 'Bannir'}
                  icon={address.isBanned ? 'check' : 'gavel'}
                  tone={address.isBanned ? 'green' : 'danger'}
                  onPress={() => openSheet('modalAdminIP', { ...address, onDone: refresh })}
                />
              </View>
            </View>
            <FactText text="Comptes associés" />
            {address.users.map((account) => (
              <Account key={account.id} {...account} />
            ))}
          </Entry>
        )}
      </StaffList>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginVertical: 10, marginHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1 },
  button: { width: 130 },
});
