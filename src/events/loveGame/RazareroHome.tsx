/*
 * Loads who likes the member and whom they have matched with, then shows those lists, a closed
 * door, or the welcome for somebody who has yet to join. The loaded data is the single source: the
 * lists report a changed person upwards, the screen writes the change into that data, and news
 * from the socket makes it load anew. From the lists a hidden person leads to a sheet and anybody
 * else to their profile. The way to further people first asks the service, and only its consent
 * replaces this screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { useAppEvent } from '../../shared/ask/appSocket';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { useSignal } from '../../shared/basics/signal';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useLeave } from '../../shared/open/useLeaveGuard';
import { useTogether } from '../../shared/state/apart';
import { hasHighGrade } from '../../shared/state/grades';
import { newsMissed } from '../../shared/state/signals';
import { useStore } from '../../shared/state/store';
import { Drawn } from '../../shared/ui/Drawn';
import { inRow } from '../../shared/ui/inRow';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { isDark, useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { ClosedDoor, forAdults } from './forAdults';
import { Cards } from './Cards';
import { Own } from './Own';
import type { Liker } from './records';
import { act, adultsOnly, Home, Matched, pink, show } from './records';
import { Page } from './Page';
import * as texts from './texts';
import { Welcome } from './Welcome';

/** Who likes the member, their matches, and the way to further people. */
export default forAdults(RazareroHome);

/**
 * A function declaration is hoisted, which is why it can be handed to `forAdults` above the place
 * where it is written.
 */
function RazareroHome({ route: { params }, navigation }: ScreenProps<'RazareroHome'>) {
  const { itsMatch } = useTexts(texts.LoveGame);
  const colors = useColors();
  // Kept beside the loaded data because its code chooses between the closed door and the welcome,
  // and its text is shown in either. The next load that succeeds clears it.
  const [refusal, setRefusal] = useState<{ code: number; error: string } | null>(null);
  const seesAll = useStore(hasHighGrade);
  const home = useLoaded({
    // A grade that is obtained from here shows who likes the member.
    of: Number(seesAll),
    path: show,
    fields: { action: 'loadHome' },
    shape: Home,
    // `useLoaded` passes the text first and the code second, the reverse of `useRequest` further
    // down.
    onRefused: (error, code) => setRefusal({ code, error }),
    onLoaded({ usersMatches }) {
      setRefusal(null);
      // Ids in the rows are text, so a parameter of 42 has to become "42" to be found. If the
      // person is not among the matches yet, the parameter stays and the next load looks again.
      const wanted = usersMatches.find(({ id }) => id === String(params?.goToUser));
      if (!wanted) return;
      // Once: the page is loaded anew whenever somebody joins the matches or leaves.
      navigation.setParams({ goToUser: undefined });
      // The parameter is already spent at this point, so a profile that could not open behind
      // another screen does not open belatedly on a later load.
      if (!navigation.isFocused()) return;
      pushScreen('RazareroProfile', { userInfos: wanted, title: itsMatch, deleteRazaRero: 1 });
    },
  });
  useAppEvent('razareroMatch', Matched, home.renew);
  useAppEvent('razareroGone', Matched, ({ idElseUser }) => {
    // Everybody hears of whoever leaves; those who are hidden go by other ids.
    const { data, refreshing, renew } = home;
    // A hidden row cannot be ruled out by its id, so a single one in either list is enough to load
    // anew. With only 5 and 8 listed, both open, news of 9 changes nothing and news of 8 renews.
    const mayBe = ({ id, hidden }: Liker) => hidden || id === idElseUser;
    // Without data there is nothing to compare, and a load under way may bring rows from before
    // the departure, so both cases renew whatever the id.
    if (!data || refreshing || [...data.usersLikes, ...data.usersMatches].some(mayBe)) renew();
  });
  useSignal(newsMissed, home.renew);

  // Stands below the hooks, since React needs the same hooks in the same order at each render.
  if (refusal?.code === adultsOnly) return <ClosedDoor why={refusal.error} />;
  function join() {
    // Turns to the lists at once with the data already held, then fetches fresh rows. Where the
    // welcome was shown because of a refusal, it stays until the renewed load succeeds and clears
    // `refusal`.
    home.change((now) => ({ ...now, isParticipate: true }));
    home.renew();
  }
  return (
    <Page
      ground={<Gradient colors={isDark(colors) ? glow.dark : glow.light} style={styles.glow} />}
    >
      {refusal ? (
        <Welcome reason={refusal.error} onJoined={join} />
      ) : (
        <Loaded of={home}>
          {({ isParticipate, usersLikes, usersMatches }) =>
            isParticipate ? (
              <Lists
                likes={usersLikes}
                matches={usersMatches}
                refresh={home.renew}
                onChange={(changed, id) => {
                  // Somebody revealed can carry another id than the row they replace. If row "a1"
                  // is revealed as "b7", `id` is "a1" and that row becomes "b7"; without an `id`,
                  // the person's own is looked for.
                  const former = id ?? changed.id;
                  const change = (rows: Liker[]) =>
                    rows.map((row) => (row.id === former ? changed : row));
                  // The person may stand in either list, so both are gone through. Rows are
                  // replaced in place, which keeps their order and number.
                  home.change((now) => ({
                    ...now,
                    usersLikes: change(now.usersLikes),
                    usersMatches: change(now.usersMatches),
                  }));
                }}
              />
            ) : (
              <Welcome onJoined={join} />
            )
          }
        </Loaded>
      )}
    </Page>
  );
}

interface ListsProps {
  likes: readonly Liker[];
  matches: readonly Liker[];
  /** `id`: under which they stood until they were revealed. */
  onChange: (person: Liker, id?: string) => void;
  refresh: () => void;
}

/**
 * Page 0 holds the likes and page 1 the matches. The rows stay with the parent: only the chosen
 * page is state here, and each change goes up through `onChange`.
 */
function Lists({ likes: allLikes, matches: allMatches, onChange, refresh }: ListsProps) {
  const seesAll = useStore(hasHighGrade);
  const matches = useTogether(allMatches);
  // The filter below compares by identity, so it relies on getting the same row objects back, not
  // copies.
  const known = useTogether(allLikes);
  // Whoever hides stays, also once they are blocked: that they go would tell who it was.
  const likes = allLikes.filter((like) => (like.hidden && !seesAll) || known.includes(like));
  const words = useTexts(texts.RazareroHome);
  const navigation = useNavigation();
  const leave = useLeave();
  // Used twice, so that the floating button never covers the last cards: it starts 20 above the
  // inset and is at least 60 high, and the list is padded by 100, which leaves 20 free above a
  // button of that height.
  const { bottom } = useSafeAreaInsets();
  const [page, setPage] = useState(0);
  // In a match nobody hides, nor from whom the grade shows everybody. Some have no name but their username.
  const people = (page === 0 ? likes : matches).map((person) =>
    (page === 1 || seesAll) && person.pseudo ? { ...person, hidden: false } : person,
  );

  const [start, starting] = useRequest(() => ({
    path: act,
    fields: { action: 'checkReadyToLaunchSwipe' },
    toast: 'long',
    onDone() {
      // Whoever has gone elsewhere meanwhile stays there.
      if (navigation.isFocused()) navigation.replace('RazareroSwipe');
    },
    // The order of the checks matters: the codes that call for leaving are handled even when
    // another screen is in front, while the sheet and the settings open only from a focused
    // screen. The result is false where the member is sent away without `error` having been shown
    // here.
    onRefused(code, error) {
      if (code === 404 || code === 250 || code === adultsOnly) {
        leave();
        return false;
      }
      if (!navigation.isFocused()) return true;
      if (code === 942 || code === 967) {
        openSheet('modalErrorRazaRero', { errorCantLaunch: error });
        return true;
      }
      // Reached by whatever code is left over, so a code unknown to this list also leads to the
      // settings.
      pushScreen('RazareroSettings');
      return false;
    },
  }));

  // `person` comes from `people`, with its `hidden` already adjusted there: a member who sees
  // everybody goes straight to the profile of a like that has a username.
  function open(person: Liker) {
    if (person.hidden) {
      openSheet('modalDicoverRazaRero', {
        userSelected: person,
        // Passes the old id along, because the list still holds the row under it; the revealed
        // person's id alone might match no row.
        onDiscovered: (known) => onChange(known, person.id),
        onFailed: refresh,
      });
      return;
    }
    // Takes the unseen dot away at once, without waiting for a new load. The row is written back
    // as it was shown, so a `hidden` that was lifted for display is lifted in the loaded data too.
    onChange({ ...person, seen: true });
    pushScreen('RazareroProfile', { userInfos: person, title: page === 0 ? 'Like' : 'Match' });
  }

  return (
    <>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + 100 }}>
        <Own />
        <PageTabs
          tabs={[
            { title: `${likes.length} Likes`, color: pink },
            { title: `${matches.length} Matchs`, color: pink },
          ]}
          page={page}
          onChange={setPage}
        />
        {people.some(({ hidden }) => hidden) && (
          <Text center color="quiet" style={styles.hint}>
            {words.showLikes}
          </Text>
        )}
        {people.length > 0 ? (
          <Cards people={people} areMatches={page === 1} onPress={open} />
        ) : (
          <StateView
            icon="heart"
            sticker={page === 0 ? '💖' : '💕'}
            title={page === 0 ? words.noLike : words.noMatch}
            text={words.noneDesc}
          />
        )}
      </ScrollView>
      <Squeeze
        accessibilityLabel={`${words.start} ${words.toDiscoverUsers}`}
        aria-busy={starting}
        disabled={starting}
        onPress={() => void start()}
        style={[styles.start, { bottom: bottom + 20 }]}
      >
        {starting ? (
          <Spinner size={28} color="white" />
        ) : (
          <Drawn icon="heart" size={28} color="white" />
        )}
        <View>
          <Text size="heading" style={styles.white}>
            {words.start}
          </Text>
          <Text size="name" style={styles.white}>
            {words.toDiscoverUsers}
          </Text>
        </View>
      </Squeeze>
    </>
  );
}

/**
 * Each pair ends in the same pink at an alpha of 0, so the glow fades out without changing its
 * hue. The dark theme starts stronger, at .2 against .09.
 */
const glow = {
  light: ['rgba(255,0,111,.09)', 'rgba(255,0,111,0)'],
  dark: ['rgba(255,0,111,.2)', 'rgba(255,0,111,0)'],
} as const;

const styles = StyleSheet.create({
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 220 },
  hint: { paddingTop: 12, paddingHorizontal: 16 },
  start: {
    position: 'absolute',
    alignSelf: 'center',
    ...inRow(12),
    minHeight: 60,
    paddingLeft: 22,
    paddingRight: 28,
    borderRadius: 30,
    backgroundColor: pink,
    boxShadow: '0px 8px 20px rgba(190,0,90,.35)',
  },
  white: { color: 'white' },
});
