import type { ReactNode } from 'react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppEvent } from '../../shared/ask/appSocket';
import { Loaded } from '../../shared/ask/Loaded';
import { useAwaited } from '../../shared/ask/useAwaited';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useInFront } from '../../shared/open/useInFront';
import { Moving } from '../../shared/ui/Moving';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Spinner } from '../../shared/ui/Spinner';
import { StateView } from '../../shared/ui/StateView';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { forAdults } from './forAdults';
import { Page } from './Page';
import { PersonCard } from './PersonCard';
import type { Person } from './records';
import { act, adultsOnly, Choice, Deck, Home, Matched, show } from './records';
import * as texts from './texts';

/** Milliseconds that a card takes to leave. */
const leaveTime = 250;

/** Those whom the member may meet, one after the other. */
export default forAdults(RazareroSwipe);

function RazareroSwipe() {
  const words = useTexts(texts.RazareroSwipe);
  const { itsMatch } = useTexts(texts.LoveGame);
  const { leave } = useTexts(Main);
  const navigation = useNavigation();
  const isInFront = useInFront();
  const { bottom } = useSafeAreaInsets();
  const { backgroundContentMain } = useColors();
  const [leaving, setLeaving] = useState<{ id: string; likes: boolean } | null>(null);
  const [liked, setLiked] = useState<readonly Person[]>([]);
  /** Whose card has left: while the choice is on its way, the service would bring them again. */
  const [passed, setPassed] = useState<readonly string[]>([]);
  const deck = useLoaded({ path: show, fields: { action: 'getUsersSwipe' }, shape: Deck });
  const people = deck.data?.usersSwipe ?? [];
  const goHome = () => navigation.replace('RazareroHome');

  /** Whoever has gone on meanwhile finds them among their matches. */
  function showMatch(person: Person) {
    if (!navigation.isFocused()) return;
    navigation.push('RazareroProfile', { userInfos: person, title: itsMatch, deleteRazaRero: 1 });
  }

  function findMatch(matches: readonly string[]) {
    const person = liked.find(({ id }) => matches.includes(id));
    if (!person || !isInFront) return;
    setLiked((before) => before.filter((each) => each !== person));
    showMatch(person);
  }

  const [refill, isRefilling] = useRequest(() => ({
    path: show,
    fields: {
      action: 'getUsersSwipe',
      indexAlreadyLoaded: [...passed, ...people.map(({ id }) => id)],
    },
    shape: Deck,
    silent: true,
    onDone: ({ usersSwipe: more, usersLikedUserSession: likers }) =>
      deck.change((now) => ({
        usersSwipe: [
          ...now.usersSwipe,
          ...more.filter(({ id }) => !now.usersSwipe.some((each) => each.id === id)),
        ],
        usersLikedUserSession: [...now.usersLikedUserSession, ...likers],
      })),
  }));

  const [choose] = useRequest((person: Person, likes: boolean) => ({
    path: act,
    fields: { action: 'userLikeOrUnlike', value: likes ? 1 : 0, idElseUser: person.id },
    shape: Choice,
    now: () => setLeaving({ id: person.id, likes }),
    // What hasn't arrived can be chosen again, after the others.
    undo() {
      setLeaving((now) => (now?.id === person.id ? null : now));
      deck.change((now) => ({
        ...now,
        usersSwipe: [...now.usersSwipe.filter(({ id }) => id !== person.id), person],
      }));
    },
    onDone({ isMatch }) {
      if (!likes) return;
      if (isMatch || deck.data?.usersLikedUserSession.includes(person.id)) showMatch(person);
      else setLiked((before) => [...before, person]);
    },
    onRefused(code) {
      if (code === adultsOnly) goHome();
      if (code === 250 && navigation.isFocused()) {
        openSheet('modalErrorRazaRero', { errorCantLaunch: words.unableSwipe });
      }
      return code === adultsOnly || code === 250;
    },
  }));

  // Somebody whom the member has liked likes them too.
  useAppEvent('razareroMatch', Matched, ({ idElseUser }) => findMatch([idElseUser]));
  const [lookForMatches] = useRequest(() => ({
    path: show,
    fields: { action: 'loadHome' },
    shape: Home,
    silent: true,
    onDone: ({ usersMatches }) => findMatch(usersMatches.map(({ id }) => id)),
  }));
  useAwaited(['razarero_match'], () => {
    if (liked.length > 0) void lookForMatches();
  });

  const takeAway = (gone?: string) =>
    deck.change((now) => ({ ...now, usersSwipe: now.usersSwipe.filter(({ id }) => id !== gone) }));
  useAppEvent('razareroGone', Matched, ({ idElseUser }) => takeAway(idElseUser));

  const next = useEffectEvent(() => {
    if (people.length <= 4) void refill();
    if (leaving) {
      takeAway(leaving.id);
      setPassed((before) => [...before, leaving.id]);
    }
    setLeaving(null);
  });
  useEffect(() => {
    if (!leaving) return undefined;
    const timer = setTimeout(() => next(), leaveTime);
    return () => clearTimeout(timer);
  }, [leaving]);

  return (
    <Page onClose={goHome} style={{ paddingBottom: bottom + 12 }}>
      <Loaded of={deck}>
        {({ usersSwipe: [person] }) => {
          if (!person) {
            return isRefilling ? (
              <Spinner size={44} />
            ) : (
              <StateView
                icon="heart"
                sticker="😅"
                title="Ooops"
                text={words.noMoreUsers}
                action={{ label: leave, onPress: goHome }}
              />
            );
          }
          const press = (likes: boolean) => !leaving && void choose(person, likes);
          return (
            <InTurn key={person.id}>
              <Moving
                over={leaveTime}
                style={[
                  styles.way,
                  !leaving ? styles.stays : leaving.likes ? styles.liked : styles.passed,
                ]}
              >
                <PersonCard person={person}>
                  <RoundButton
                    icon="close"
                    label={words.pass}
                    size={32}
                    color="rgb(222, 27, 47)"
                    onPress={() => press(false)}
                    style={[styles.choice, { backgroundColor: backgroundContentMain }]}
                  />
                  <RoundButton
                    icon="heart"
                    label={words.like}
                    size={36}
                    color="rgb(255, 0, 111)"
                    onPress={() => press(true)}
                    style={[styles.choice, { backgroundColor: backgroundContentMain }]}
                  />
                </PersonCard>
              </Moving>
            </InTurn>
          );
        }}
      </Loaded>
    </Page>
  );
}

/** Each card takes the focus over from the one before, so that a screen reader goes on. */
function InTurn({ children }: { children: ReactNode }) {
  const place = useRef<View>(null);
  const isInFront = useInFront();
  useEffect(() => {
    if (isInFront) place.current?.focus();
  }, [isInFront]);
  return (
    <View ref={place} tabIndex={-1} style={styles.card}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  way: { flex: 1 },
  stays: { transform: [{ translateX: 0 }, { rotate: '0deg' }] },
  liked: { opacity: 0, transform: [{ translateX: 420 }, { rotate: '20deg' }] },
  passed: { opacity: 0, transform: [{ translateX: -420 }, { rotate: '-20deg' }] },
  card: {
    flex: 1,
    marginHorizontal: 10,
    marginTop: 12,
    overflow: 'hidden',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  choice: { width: 65, height: 65, borderRadius: 33 },
});
