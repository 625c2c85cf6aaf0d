import { StyleSheet, View } from 'react-native';
import { settings } from '../../platform/settings';
import { session } from '../../shared/net/session';
import { id, list, number, record, text, textOrNull } from '../../shared/net/shapes';
import { useInFront } from '../../shared/open/useInFront';
import { dispatch, getState, useStore } from '../../shared/state/store';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import type { Fact } from '../shared/CaseRow';
import { CaseRow } from '../shared/CaseRow';
import { isKnown, isWatched } from '../shared/countries';
import { usePolled } from '../shared/usePolled';

const face = { id, nom: text, pseudo: text, profile_img: text };
const Lists = record({
  shadowBanDatas: list(
    record({ ...face, id_user: id, until: text, banned_by: text, reason: textOrNull }),
  ),
  suspectsMsgDatas: list(record({ ...face, id_user: id, search: text, date: text })),
  blockedUsersDatas: list(record({ ...face, id_blocked: id, nbr_doublon: number })),
  registeredAFDatas: list(record({ ...face, country: text })),
  registeredVPNDatas: list(record(face)),
});

interface Watched {
  id: string;
  account: string;
  nom: string;
  pseudo: string;
  profile_img: string;
  facts: (Fact | false | null)[];
}

/** Accounts that the service puts forward by itself. */
export function WatchLists() {
  const { backgroundColor } = useColors();
  const isInFront = useInFront();
  const level = useStore((state) => state.profileUpdate.userStatus);
  const lists = usePolled(
    { path: '/app/admin/adminMenu.php', fields: { showFastCat: 1 }, bare: true, shape: Lists },
    isInFront ? 'lists' : null,
    ({ registeredAFDatas }) =>
      dispatch({
        type: 'SET_STATS_USER',
        value: { ...getState().adminReducer.stats, registeredAFDatas },
      }),
  );
  if (!lists) return <Spinner color="white" />;
  const seesNewcomers = level < 3 || settings.superAdminUsers.includes(session.idUserSession);

  const sections: [title: string, rows: Watched[]][] = [
    [
      'Shadowban',
      lists.shadowBanDatas.map(({ id_user: account, until, banned_by: by, reason, ...row }) => ({
        ...row,
        account,
        facts: [
          { text: 'Fin : ', strong: until, tone: 'orange' },
          ['0', 'Auto'].includes(by)
            ? { text: 'Automatique', tone: 'danger' }
            : { text: `Par ${by}` },
          reason !== null && { text: reason, tone: 'plain' },
        ],
      })),
    ],
    [
      'Recherches suspectes',
      lists.suspectsMsgDatas.map(({ id_user: account, search, date, ...row }) => ({
        ...row,
        account,
        facts: [{ text: `Recherche : ${search}`, tone: 'plain' }, { text: date }],
      })),
    ],
    [
      'Utilisateurs bloqués',
      level < 3
        ? []
        : lists.blockedUsersDatas.map(({ id_blocked: account, nbr_doublon: times, ...row }) => ({
            ...row,
            account,
            facts: [{ text: 'Bloqué ', strong: `${times} fois aujourd'hui`, tone: 'danger' }],
          })),
    ],
    [
      'Utilisateurs inscrits AF',
      seesNewcomers
        ? lists.registeredAFDatas.map(({ country, ...row }) => ({
            ...row,
            account: row.id,
            facts: [
              isWatched(country) && { text: '⚠️ ', strong: country, tone: 'orange' },
              !isKnown(country) && { text: '', strong: country, tone: 'teal' },
            ],
          }))
        : [],
    ],
    [
      'Utilisateurs avec VPN',
      seesNewcomers
        ? lists.registeredVPNDatas.map((row) => ({
            ...row,
            account: row.id,
            facts: [{ text: '⚠️ VPN', tone: 'orange' }],
          }))
        : [],
    ],
  ];

  return sections.map(
    ([title, rows]) =>
      rows.length > 0 && (
        <View key={title} style={[styles.section, { backgroundColor }]}>
          <Text size="heading" role="heading" style={styles.title}>
            {title}
          </Text>
          {rows.map(({ id: key, account, nom, pseudo, profile_img: picture, facts }) => (
            <CaseRow
              key={key}
              account={account}
              picture={picture}
              name={nom}
              pseudo={pseudo}
              facts={[facts]}
            />
          ))}
        </View>
      ),
  );
}

const styles = StyleSheet.create({
  section: { borderRadius: 15, overflow: 'hidden' },
  title: { paddingTop: 12, paddingHorizontal: 16 },
});
