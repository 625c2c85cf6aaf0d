/*
 * Fills a wall display from two sources that work independently: member lines polled from
 * Logs.php, and server entries that come over a socket. Polling begins with the whole home log and
 * then asks for what follows the last line known; the socket gets its whole log on connecting and
 * single entries from then on. Registrations among the polled lines are counted for useNews, which
 * says what news is passing. Ordinary news takes the place of the counters, while alerts are drawn
 * on top of the page.
 */
import { useState } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLine } from '../../shared/ask/useLine';
import { PagedList } from '../../shared/lists/PagedList';
import { session } from '../../shared/net/session';
import { flag, id, json, list, number, record } from '../../shared/net/shapes';
import { hear } from '../../shared/net/socket';
import { openSheet } from '../../shared/open/openSheet';
import { useInFront } from '../../shared/open/useInFront';
import { Announced } from '../../shared/ui/Announced';
import { Text } from '../../shared/ui/Text';
import { ColorsContext, getThemeColor } from '../../shared/ui/theme';
import { usePolled } from '../shared/usePolled';
import { Counters } from './Counters';
import { news } from './news';
import { PanelLine, PanelRow } from './PanelRow';
import { PassingNews } from './PassingNews';
import { ServerEntry, ServerLine } from './ServerLine';
import { useNews } from './useNews';

/**
 * lastLine is sent back as lastID in the next request. needReset is looked at only when no lines
 * come with it.
 */
const NewLines = record({ logs: list(PanelLine), lastLine: number, needReset: flag });
/**
 * The entries sit inside a second record, hence logs.logs where they are read.
 */
const WholeLog = record({ idUser: id, logs: json(record({ logs: list(ServerEntry) })) });

/** A display stays on for days: it keeps the newest alone. */
const most = 300;

/**
 * A registration that failed has another statusCode and announces nothing.
 */
const isRegistration = ({ action, statusCode }: PanelLine) =>
  action === 'user_register' && statusCode === 1;

/** What happens on the service, on a screen at the wall. */
export default function Panel() {
  const { top, bottom } = useSafeAreaInsets();
  const isWide = useWindowDimensions().width >= 700;
  // With another screen in front the polling gets a null key and rests.
  const isInFront = useInFront();
  // Lines and position share one state so that they change together. A position ahead of its lines
  // would skip some that were never shown.
  const [{ lines, last }, setLog] = useState({ lines: [] as PanelLine[], last: 0 });
  // Newest first. Up to 300 are kept, but only the first 50 are drawn.
  const [entries, setEntries] = useState<ServerEntry[]>([]);
  const [isLost, setLost] = useState(false);
  const [isCut, setCut] = useState(false);
  const [registrations, setRegistrations] = useState(0);
  const [passing, end] = useNews(registrations);
  // The first news that is no alert. Further ones wait in passing until it ends, whereas alerts
  // are all drawn at once.
  const over = passing.find(({ kind }) => !news[kind].isAlert);

  // A last of 0 means that nothing has come yet and asks for the home log. After an answer whose
  // lastLine is 420, the next request is getLastLog with lastID 420.
  const first = usePolled(
    {
      path: '/app/admin/Logs.php',
      fields: last ? { type: 'getLastLog', lastID: last } : { loadHome: 1 },
      bare: true,
      shape: NewLines,
      every: 500,
      onLost: () => setLost(true),
    },
    isInFront ? 'panel' : null,
    ({ logs, lastLine, needReset }) => {
      setLost(false);
      // On the first load last is still 0, so registrations already in the log aren't announced as
      // new. The count goes up once for each answer: three registrations in one add 1.
      if (last && logs.some(isRegistration)) setRegistrations((count) => count + 1);
      // New lines go before the old ones: 4 onto 298 make 302, and the 2 at the end drop out. An
      // empty answer changes nothing, unless needReset is set. That clears the lines but puts last
      // at 1 rather than 0, so that polling goes on with getLastLog and doesn't load the home log
      // again.
      if (logs.length > 0) {
        setLog({ lines: [...logs, ...lines].slice(0, most), last: lastLine });
      } else if (needReset) setLog({ lines: [], last: 1 });
    },
  );

  useLine({
    // The whole log is asked for on each connection, which also brings back what was missed while
    // the line was cut.
    onConnect(send) {
      setCut(false);
      send('Logs_sendAll', { data: { idUser: session.idUserSession } });
    },
    onDisconnect: () => setCut(true),
    onError: () => setCut(true),
    events: {
      Logs_receiveAll: hear(WholeLog, ({ idUser, logs }) => {
        // The answer names the account it is for, and another's is ignored. Reversing puts the
        // entries in the order that Logs_new keeps by adding in front; the cut must come after it,
        // or it would drop the newest.
        if (idUser === session.idUserSession) setEntries(logs.logs.toReversed().slice(0, most));
      }),
      Logs_new: hear(record({ log: ServerEntry }), ({ log }) =>
        setEntries((now) => [log, ...now].slice(0, most)),
      ),
    },
  });

  return (
    <ColorsContext value={getThemeColor('black')}>
      <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <StatusBar hidden />
        <View style={[styles.logs, isWide && styles.wide]}>
          <View style={styles.members}>
            {isLost && <Broken text="Erreur accès logs" />}
            <PagedList
              everybody
              list={{
                rows: lines,
                status: first ? 'ready' : 'loading',
                error: '',
                refreshing: false,
                loadingMore: false,
                atEnd: true,
                // Polling alone brings the rows, so the list has nothing to fetch by itself.
                more() {},
                refresh() {},
              }}
              keyOf={({ line }) => line}
              empty={{ icon: 'text-box-outline', title: 'Rien pour le moment' }}
            >
              {(line) => (
                <PanelRow line={line} onPress={() => openSheet('modalOptionsLogs', { line })} />
              )}
            </PagedList>
          </View>
          <View style={isWide ? styles.beside : styles.below}>
            {isCut && <Broken text="Erreur connexion socket" />}
            <ScrollView>
              {entries.slice(0, 50).map((entry) => (
                <ServerLine key={entry.id} entry={entry} />
              ))}
            </ScrollView>
          </View>
        </View>
        {over ? (
          <PassingNews key={over.kind} passing={over} onEnd={() => end(over.kind)} />
        ) : (
          <Counters isWide={isWide} />
        )}
        {passing
          .filter(({ kind }) => news[kind].isAlert)
          .map((alert) => (
            <PassingNews key={alert.kind} passing={alert} onEnd={() => end(alert.kind)} />
          ))}
      </View>
    </ColorsContext>
  );
}

/**
 * Polling and the socket can fail separately, so each has its own banner above the part it feeds,
 * and what was already received stays below it.
 */
function Broken({ text }: { text: string }) {
  return (
    <Announced role="alert" style={styles.broken}>
      <Text weight="bold" center color="white">
        {text}
      </Text>
    </Announced>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'rgb(20,23,28)' },
  logs: { flex: 1 },
  wide: { flexDirection: 'row' },
  members: { flex: 1 },
  below: { height: 97, backgroundColor: 'rgb(30,33,41)' },
  beside: { width: 250, backgroundColor: 'rgb(30,33,41)' },
  broken: { padding: 6, backgroundColor: 'rgb(214,28,60)' },
});
