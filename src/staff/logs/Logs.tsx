/*
 * Shows the members' log as it is polled, below a strip of buttons that lead to the other logs and
 * to the archives. Three states decide what is seen: isPaused stops the polling, held freezes the
 * rows for somebody who reads further down, and isLost remembers that a poll has failed. The
 * header says "En direct" only while none of them applies. Leaving the screen sets the pause, and
 * coming back doesn't lift it: that takes a touch on the banner or a refresh.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { PagedList } from '../../shared/lists/PagedList';
import { list, record, text } from '../../shared/net/shapes';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useHeader } from '../../shared/stack/useHeader';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { useTones } from '../shared/tones';
import { usePolled } from '../shared/usePolled';
import { LogLine } from './line';
import { LogRow } from './LogRow';

/**
 * oldLogs isn't drawn here. It is handed to the archives sheet, which gets an empty list as long
 * as no page has come.
 */
const Page = record({ logs: list(LogLine), oldLogs: list(text) });
/**
 * The most rows that the list is given, however many an answer holds.
 */
const most = 500;

/** The other logs: what opens each, and what it is called there. */
const families: [label: string, type: string, title: string][] = [
  ['Logs Admin', 'admin', 'Journaux admin'],
  ['Logs NODEJS', 'nodeJS', 'Journaux NODEJS'],
  ['Logs Connexions', 'connexions', 'Journaux de connexions'],
  ['Logs Inscriptions', 'registers', "Journaux d'inscription"],
  ['Logs accès suspects', 'suspectAccess', "Journaux d'accès suspects"],
];

/** What members do, as it happens. It rests once staff have turned to something else. */
export default function Logs() {
  const navigation = useNavigation();
  // The button of the admin log needs a level above 2: at 2 it is filtered out, at 3 it is there.
  const level = useStore((state) => state.profileUpdate.userStatus);
  const [isPaused, setPaused] = useState(false);
  // It turns the list to "failed" only while there is no page yet. Once there is one, the rows
  // stay and just the live mark goes.
  const [isLost, setLost] = useState(false);
  /** What stays in place while somebody reads further down. */
  const [held, setHeld] = useState<LogLine[] | null>(null);
  // addListener returns the function that removes the listener, and the effect passes it on as its
  // cleanup.
  useEffect(() => navigation.addListener('blur', () => setPaused(true)), [navigation]);
  // A null key makes the polling rest while paused. The last argument runs when an answer arrives,
  // which takes back an earlier loss.
  const page = usePolled(
    {
      path: '/app/admin/Logs.php',
      fields: { loadHome: 1 },
      bare: true,
      shape: Page,
      every: 1000,
      onLost: () => setLost(true),
    },
    isPaused ? null : 'log',
    () => setLost(false),
  );
  // Empty until the first answer; out of 620 lines the first 500 are kept. Polling goes on while
  // held is set, but the list draws held before lines, so new ones show up only once the reader is
  // back near the top and held is null again.
  const lines = page?.logs.slice(0, most) ?? [];
  useHeader({ right: <Live isOn={!isPaused && !isLost && !held} /> });

  return (
    <View style={styles.page}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.families}
      >
        {families
          .filter(([, type]) => type !== 'admin' || level > 2)
          .map(([label, type, title]) => (
            <Button
              small
              key={type}
              label={label}
              color={type === 'admin' ? 'rgb(214,28,60)' : 'rgb(127,0,133)'}
              onPress={() => pushScreen('LogsOther', { type, title })}
            />
          ))}
        <Button
          small
          kind="second"
          label="Archives"
          onPress={() => openSheet('modalLogsArchives', { oldLogs: page?.oldLogs ?? [] })}
        />
      </ScrollView>
      {isPaused && (
        <TouchHighlight onPress={() => setPaused(false)} style={styles.paused}>
          <Text weight="bold" color="danger" center>
            Logs en pause. Appuie pour actualiser
          </Text>
        </TouchHighlight>
      )}
      <PagedList
        everybody
        list={{
          rows: held ?? lines,
          status: page ? 'ready' : isLost ? 'failed' : 'loading',
          error: '',
          refreshing: false,
          loadingMore: false,
          atEnd: true,
          // Each answer is the whole list, so there is no next page to ask for.
          more() {},
          // Ending the pause is enough, since polling then brings the rows; while it already runs
          // this changes nothing.
          refresh: () => setPaused(false),
        }}
        empty={{ icon: 'text-box-outline', sticker: '☕', title: 'Rien pour le moment' }}
        past={64}
        onPast={(isPast) => setHeld(isPast ? lines : null)}
      >
        {(line) => <LogRow line={line} onPress={() => openSheet('modalOptionsLogs', { line })} />}
      </PagedList>
    </View>
  );
}

/**
 * Draws nothing at all when off, so a missing mark is the sign that the rows may be behind.
 */
function Live({ isOn }: { isOn: boolean }) {
  const { green } = useTones();
  if (!isOn) return null;
  return (
    <View style={styles.live}>
      <View style={[styles.dot, { backgroundColor: green.ink }]} />
      <Text size="username" weight="semi" color={green.ink}>
        En direct
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  strip: { flexGrow: 0 },
  families: { gap: 8, paddingVertical: 8, paddingHorizontal: 16 },
  paused: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: 'rgba(127,0,133,.12)',
  },
  live: { ...inRow(6), paddingRight: 16 },
  dot: { width: 9, height: 9, borderRadius: 5 },
});
