import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { settings } from '../../platform/settings';
import { session } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { id, list, number, record, text, textOrNull } from '../../shared/net/shapes';
import { useInFront, useScreenInFront } from '../../shared/open/useInFront';
import { dispatch, getState, useStore } from '../../shared/state/store';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import type { Fact } from '../shared/CaseRow';
import { CaseRow } from '../shared/CaseRow';
import { contentKey, StaffContent } from '../shared/content';
import { ContentQuote } from '../shared/ContentQuote';
import { isKnown, isWatched } from '../shared/countries';
import { usePolled } from '../shared/usePolled';

const face = { id, nom: text, pseudo: text, profile_img: text };
const Face = record(face);
const Lists = record({
  shadowBanDatas: list(
    record({
      ...face,
      id_user: id,
      started: text,
      until: text,
      banned_by: text,
      country: text,
      reason: textOrNull,
    }),
  ),
  dataMessagesSuspects: list(StaffContent),
  suspectsMsgDatas: list(record({ ...face, id_user: id, search: text, date: text })),
  blockedUsersDatas: list(record({ ...face, id_blocked: id, nbr_doublon: number })),
  registeredAFDatas: list(record({ ...face, country: text })),
  registeredVPNDatas: list(Face),
});

/** Somebody to keep an eye on, with what is known on one line. */
const watched = (
  { id: key, nom, pseudo, profile_img: picture }: Read<typeof Face>,
  account: string,
  facts: (Fact | false)[],
) => (
  <CaseRow
    key={key}
    account={account}
    picture={picture}
    name={nom}
    pseudo={pseudo}
    facts={[facts]}
  />
);

/**
 * Asks for them every five seconds while they are shown, and otherwise every five minutes: the
 * staff's wall, which lies over their home for days, shows those who have just joined.
 */
export function useWatched(isShown: boolean) {
  const isInFront = useInFront();
  const isAtWall = useScreenInFront() === 'Panel';
  return usePolled(
    {
      path: '/app/admin/adminMenu.php',
      fields: { showFastCat: 1 },
      first: { isFirstCall: 'true' },
      bare: true,
      shape: Lists,
      every: isShown && isInFront ? 5000 : 300_000,
    },
    isInFront ? `lists ${isShown}` : isAtWall ? 'wall' : null,
    ({ registeredAFDatas }) =>
      dispatch({
        type: 'SET_STATS_USER',
        value: { ...getState().adminReducer.stats, registeredAFDatas },
      }),
  );
}

/** Accounts and messages that the service puts forward by itself. */
export function WatchLists({ lists }: { lists: Read<typeof Lists> | null }) {
  const { backgroundColor } = useColors();
  const level = useStore((state) => state.profileUpdate.userStatus);
  if (!lists) return <Spinner color="white" />;
  const seesNewcomers = level < 3 || settings.superAdminUsers.includes(session.idUserSession);

  const sections: [title: string, rows: ReactElement[]][] = [
    [
      'Shadowban',
      lists.shadowBanDatas.map(({ id_user: account, banned_by: by, country, ...row }) =>
        watched(row, account, [
          { text: `Depuis : ${row.started}` },
          { text: 'Fin : ', strong: row.until, tone: 'orange' },
          ['0', 'Auto'].includes(by)
            ? { text: 'Automatique', tone: 'danger' }
            : { text: `Par ${by}` },
          country !== 'Niger' &&
            isWatched(country) && { text: '⚠️ ', strong: country, tone: 'orange' },
          row.reason !== null && { text: row.reason, tone: 'plain' },
        ]),
      ),
    ],
    [
      'Messages suspects',
      lists.dataMessagesSuspects.map((message) => (
        <ContentQuote key={contentKey(message)} item={message} style={styles.message} />
      )),
    ],
    [
      'Recherches suspectes',
      lists.suspectsMsgDatas.map(({ id_user: account, search, date, ...row }) =>
        watched(row, account, [{ text: `Recherche : ${search}`, tone: 'plain' }, { text: date }]),
      ),
    ],
    [
      'Utilisateurs bloqués',
      level < 3
        ? []
        : lists.blockedUsersDatas.map(({ id_blocked: account, nbr_doublon: times, ...row }) =>
            watched(row, account, [
              { text: 'Bloqué ', strong: `${times} fois aujourd'hui`, tone: 'danger' },
            ]),
          ),
    ],
    [
      'Utilisateurs inscrits AF',
      seesNewcomers
        ? lists.registeredAFDatas.map(({ country, ...row }) =>
            watched(row, row.id, [
              { text: `ID : ${row.id}` },
              isWatched(country) && { text: '⚠️ ', strong: country, tone: 'orange' },
              !isKnown(country) && { text: '', strong: country, tone: 'teal' },
            ]),
          )
        : [],
    ],
    [
      'Utilisateurs avec VPN',
      seesNewcomers
        ? lists.registeredVPNDatas.map((row) =>
            watched(row, row.id, [{ text: `ID : ${row.id}` }, { text: '⚠️ VPN', tone: 'orange' }]),
          )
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
          {rows}
        </View>
      ),
  );
}

const styles = StyleSheet.create({
  section: { borderRadius: 15, overflow: 'hidden' },
  title: { paddingTop: 12, paddingHorizontal: 16 },
  message: { marginTop: 8, marginHorizontal: 12, marginBottom: 4 },
});
