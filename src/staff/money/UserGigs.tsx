import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { soughtIn } from '../../shared/basics/typed';
import { id, number, record, text } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { SearchField } from '../../shared/ui/SearchField';
import { CaseRow } from '../shared/CaseRow';
import { StaffList } from '../shared/StaffList';
import { Movement, MovementRow } from './Movement';

const path = '/app/admin/economy/userGigs.php';
const all = { loadHome: 1, limitNbContents: 0 };
const Owner = record({ id, nom: text, pseudo: text, profile_img: text, gigs: number, top: number });

const useMayChange = () => useStore((state) => state.profileUpdate.userStatus > 1);

/** Who has how many Doro, and how they come and go. */
export default function UserGigs() {
  const [page, setPage] = useState(0);
  const mayChange = useMayChange();
  return (
    <View style={styles.page}>
      <PageTabs
        tabs={[{ title: mayChange ? 'Gerer' : 'Classements' }, { title: 'Historique' }]}
        page={page}
        onChange={setPage}
      />
      <Pager page={page} onChange={setPage}>
        <Owners />
        <StaffList
          path={path}
          fields={all}
          rows="dataGigsHistory"
          row={Movement}
          empty="Aucun mouvement"
        >
          {(movement) => <MovementRow {...movement} />}
        </StaffList>
      </Pager>
    </View>
  );
}

/** Those with the most Doro, or whoever is searched for. */
function Owners() {
  const mayChange = useMayChange();
  const [typed, setTyped] = useState('');
  const sought = soughtIn(typed);
  return (
    <View style={styles.page}>
      {mayChange && (
        <SearchField
          label="Rechercher un utilisateur (ID ou Pseudo)"
          value={typed}
          onChangeText={setTyped}
          style={styles.search}
        />
      )}
      <StaffList
        path={path}
        fields={sought ? { userSearch: sought } : all}
        filter={sought}
        rows={sought ? 'dataSearchedUsers' : 'dataRankedGigs'}
        row={Owner}
        empty="Personne"
      >
        {({ id: account, nom, pseudo, profile_img: picture, gigs, top }) => (
          <CaseRow
            account={account}
            isRanked
            picture={picture}
            name={nom}
            pseudo={pseudo}
            facts={[
              [
                top > 0 && { text: '', strong: `#${top}`, tone: 'plain' },
                { text: '', strong: `${gigs.toLocaleString('fr-FR')} Doro`, tone: 'orange' },
                { text: `ID : ${account}` },
              ],
            ]}
            small={[
              mayChange && {
                label: 'Gerer',
                tone: 'plain',
                onPress: () => pushScreen('UserProfile', { id: account, modifyGigs: true }),
              },
            ]}
          />
        )}
      </StaffList>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginTop: 10, marginHorizontal: 16 },
});
