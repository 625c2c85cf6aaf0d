import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inTurn } from '../../shared/ask/inTurn';
import { useRequest } from '../../shared/ask/useRequest';
import { soughtIn } from '../../shared/basics/typed';
import { isMe } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { changed, flag, id, list, number, record, text } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import { CheckRow } from '../../shared/ui/CheckRow';
import { SearchField } from '../../shared/ui/SearchField';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';
import { useFate } from '../shared/useFate';
import { Found } from '../shared/useMemberSearch';

const path = '/app/admin/users/userPermissions.php';
const Holder = record({
  id,
  pseudo: text,
  profile_img: text,
  permission: number,
  hidden: flag,
  /** Of the section. */
  title: text,
});
const Sections = changed(list(record({ title: text, data: list(Holder) })), (sections) =>
  sections.flatMap(({ title, data }) => data.map((holder) => ({ ...holder, title }))),
);

/** The value that stands for the tick, beside the three levels of the staff. */
const tick = 4;

/** Who belongs to the staff, and whose account is certified. */
export default function Permissions() {
  return (
    <StaffList
      path={path}
      fields={{ showUsers: 1 }}
      rows="dataUsers"
      row={Holder}
      all={Sections}
      // Some stand under a level and among the certified.
      keyOf={(holder) => `${holder.permission} ${holder.id}`}
      empty="Personne"
      head={(_, refresh) => <Add onAdded={refresh} />}
    >
      {(holder, decide, { above }) => (
        <>
          {above?.title !== holder.title && (
            <Text size="heading" role="heading" style={styles.title}>
              {holder.title}
            </Text>
          )}
          <CaseRow
            account={holder.id}
            picture={holder.profile_img}
            pseudo={holder.pseudo}
            facts={[{ text: `ID ${holder.id}` }]}
            small={[
              // Nobody takes their own role away: it might be the last of its kind.
              (holder.permission === tick || !isMe(holder.id)) && {
                label: 'Rétrograder',
                tone: 'danger',
                onPress: () =>
                  decide({
                    path,
                    unread: false,
                    fields: {
                      setPermission: 1,
                      value: 0,
                      idElseUser: holder.id,
                      permission: holder.permission,
                    },
                    undo: { setPermission: 1, value: holder.permission, idElseUser: holder.id },
                    done:
                      holder.permission === tick
                        ? `Certification retiré avec succès pour l'ID ${holder.id}`
                        : `ID ${holder.id} retiré avec succès de la modération`,
                  }),
              },
            ]}
          >
            {holder.permission !== tick && <Shown holder={holder} />}
          </CaseRow>
        </>
      )}
    </StaffList>
  );
}

/** Finds somebody, by their id or whole username, to whom something is given. */
function Add({ onAdded }: { onAdded: () => void }) {
  const [value, setValue] = useState('');
  const [find, isSearching] = useRequest(() => ({
    path,
    fields: { addMemberSearch: 1, value: soughtIn(value) },
    shape: record({ dataUser: Found }),
    onDone: ({ dataUser: member }) =>
      openSheet('modalOptionsPermissionsStatus', { member, onDone: onAdded }),
    onRefused() {
      showToast('Aucun utilisateur trouvé...');
      return true;
    },
  }));
  return (
    <SearchField
      label="Ajouter (ID ou Pseudo)"
      value={value}
      busy={isSearching}
      onChangeText={setValue}
      onSubmitEditing={() => void find()}
      style={styles.search}
    />
  );
}

/** Whether members see that somebody belongs to the staff. */
function Shown({ holder }: { holder: Read<typeof Holder> }) {
  const [{ isShown }, change] = useFate(holder, { isShown: !holder.hidden });
  const [set] = useRequest((next: boolean) =>
    inTurn(`shown ${holder.id}`, {
      path,
      fields: { setStatusPermission: 1, value: Number(!next), idElseUser: holder.id },
      unread: true,
      now: () => change({ isShown: next }),
      undo: () => change({ isShown: !next }),
    }),
  );
  return (
    <View style={styles.shown}>
      <CheckRow label="Affiché" checked={isShown} onChange={(next) => void set(next)} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: 16, paddingHorizontal: 16 },
  search: { marginTop: 10, marginHorizontal: 16 },
  shown: { marginLeft: 73, marginRight: 12 },
});
