import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { useAppEvent } from '../../shared/ask/appSocket';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Picture } from '../../shared/ui/pictures/Picture';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { AdultsOnly, ClosedDoor } from './AdultsOnly';
import { Cards } from './Cards';
import type { Liker } from './records';
import { act, adultsOnly, Home, Matched, pink, show } from './records';
import * as texts from './texts';
import { Top } from './Top';

/** Who likes the member, their matches, and the way to further people. */
export default function RazareroHome(props: ScreenProps<'RazareroHome'>) {
  return (
    <AdultsOnly>
      <Inside {...props} />
    </AdultsOnly>
  );
}

function Inside({ route: { params } }: ScreenProps<'RazareroHome'>) {
  const { itsMatch } = useTexts(texts.LoveGame);
  const navigation = useNavigation();
  const { backgroundColor } = useColors();
  const [refusal, setRefusal] = useState<{ code: number; error: string } | null>(null);
  const home = useLoaded({
    path: show,
    fields: { action: 'loadHome' },
    shape: Home,
    onRefused: (error, code) => setRefusal({ code, error }),
    onLoaded({ usersMatches }) {
      const wanted = usersMatches.find(({ id }) => id === String(params?.goToUser));
      if (!wanted) return;
      pushScreen('RazareroProfile', { userInfos: wanted, title: itsMatch, deleteRazaRero: 1 });
    },
  });
  useAppEvent('razareroMatch', Matched, home.refresh);

  if (refusal?.code === adultsOnly) return <ClosedDoor />;
  function join() {
    home.change((now) => ({ ...now, isParticipate: true }));
    home.refresh();
  }
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <Gradient colors={['rgba(255,0,111,.16)', 'rgba(255,0,111,0)']} style={styles.glow} />
      <Top onClose={() => navigation.goBack()} />
      {refusal ? (
        <Welcome reason={refusal.error} onJoined={join} />
      ) : (
        <Loaded of={home}>
          {({ isParticipate, usersLikes, usersMatches }) =>
            isParticipate ? (
              <Lists
                likes={usersLikes}
                matches={usersMatches}
                onChange={(changed) => {
                  const change = (rows: Liker[]) =>
                    rows.map((row) => (row.id === changed.id ? changed : row));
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
    </View>
  );
}

/** For who doesn't take part yet. */
function Welcome({ reason, onJoined }: { reason?: string; onJoined: () => void }) {
  const words = useTexts(texts.RazareroHome);
  const { participe } = useTexts(Main);
  const [join, running] = useRequest(() => ({
    path: act,
    fields: { action: 'participate' },
    onDone() {
      showToast(words.registered, 'long');
      onJoined();
    },
  }));
  return (
    <View style={styles.welcome}>
      <Picture name="razaRero" size={110} />
      <Text size="screen">Love Game</Text>
      <Text center color="quiet">
        {words.razaReroDesc}
      </Text>
      <Button
        color={pink}
        label={participe}
        busy={running}
        onPress={() => (reason ? showToast(reason, 'long') : void join())}
      />
    </View>
  );
}

interface ListsProps {
  likes: readonly Liker[];
  matches: readonly Liker[];
  onChange: (person: Liker) => void;
}

function Lists({ likes, matches, onChange }: ListsProps) {
  const words = useTexts(texts.RazareroHome);
  const { amongAdults } = useTexts(texts.LoveGame);
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const { nom, profile_img } = useStore((state) => state.profileUpdate.userInfos);
  const [page, setPage] = useState(0);
  const people = page === 0 ? likes : matches;
  const edit = () => pushScreen('RazareroSettings');

  const [start, starting] = useRequest(() => ({
    path: act,
    fields: { action: 'checkReadyToLaunchSwipe' },
    toast: 'long',
    onDone: () => navigation.replace('RazareroSwipe'),
    onRefused(code, error) {
      if (code === 942 || code === 967) {
        openSheet('modalErrorRazaRero', { errorCantLaunch: error });
        return true;
      }
      if (code === 404 || code === 250 || code === adultsOnly) navigation.goBack();
      else edit();
      return false;
    },
  }));
  const [quit, quitting] = useRequest(() => ({
    path: act,
    fields: { action: 'unregisterUser' },
    onDone() {
      showToast(words.unregistered);
      navigation.goBack();
    },
  }));

  function open(person: Liker) {
    if (person.hidden) {
      openSheet('modalDicoverRazaRero', { userSelected: person, onDiscovered: onChange });
      return;
    }
    onChange({ ...person, seen: true });
    pushScreen('RazareroProfile', { userInfos: person, title: page === 0 ? 'Like' : 'Match' });
  }

  return (
    <>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + 100 }}>
        <View style={styles.own}>
          <Touchable accessibilityLabel={words.editInfos} onPress={edit}>
            <Face picture={profile_img} size={70} ring={[pink, pink]} />
          </Touchable>
          <View style={styles.actions}>
            <Button full kind="second" label={words.editInfos} onPress={edit} />
            <Button
              kind="quiet"
              small
              label={words.unregister}
              busy={quitting}
              onPress={() => void quit()}
            />
          </View>
        </View>
        <Text size="heading" style={styles.name}>
          {nom} · {amongAdults}
        </Text>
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
      <Button
        color={pink}
        icon="heart"
        label={words.start}
        accessibilityLabel={`${words.start} ${words.toDiscoverUsers}`}
        busy={starting}
        onPress={() => void start()}
        style={[styles.start, { bottom: bottom + 20 }]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 220 },
  welcome: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  own: { flexDirection: 'row', alignItems: 'center', gap: 18, padding: 16, paddingBottom: 4 },
  actions: { flex: 1, alignItems: 'center', gap: 4 },
  name: { paddingHorizontal: 16, paddingBottom: 8 },
  hint: { paddingTop: 12, paddingHorizontal: 16 },
  start: { position: 'absolute', alignSelf: 'center' },
});
