/*
 * Shows one person from the likes or matches, with buttons to write to them or to see their full
 * profile. The card appears at once with what the route brought, and the loaded details then
 * refine the age and the hobbies. If the person turns out to have left, by the service's answer or
 * by news from the socket, a farewell takes the card's place.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppEvent } from '../../shared/ask/appSocket';
import { useLoaded } from '../../shared/ask/useLoaded';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { Button } from '../../shared/ui/Button';
import { Confetti } from '../../shared/ui/Confetti';
import { Motion } from '../../shared/ui/Motion';
import { StateView } from '../../shared/ui/StateView';
import { useTexts } from '../../shared/words/texts';
import { forAdults } from './forAdults';
import { Page } from './Page';
import { PersonCard } from './PersonCard';
import { adultsOnly, Details, Matched, pink, show } from './records';
import * as texts from './texts';

/** Somebody who likes the member, or a match: from here one writes to them. */
export default forAdults(RazareroProfile);

function RazareroProfile({ route }: ScreenProps<'RazareroProfile'>) {
  // `isNew` only changes the look here: the title stands without the game's name before it, and
  // confetti is drawn over the page.
  const { userInfos: person, title, deleteRazaRero: isNew } = route.params;
  const { id, pseudo, profile_img: profileImg } = person;
  const words = useTexts(texts.RazareroProfile);
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  // Set to true from two places and not set back, so the farewell stays for as long as this screen
  // is mounted.
  const [isGone, setGone] = useState(false);
  const details = useLoaded({
    path: show,
    fields: {
      action: 'getUserProfile',
      idElseUser: id,
      type: title.toLowerCase() === 'match' ? 'match' : 'like',
    },
    shape: Details,
    // The two codes lead to different ends. `replace` puts the home screen in place of this one,
    // so going back does not return to the profile; a 404 keeps the screen and turns it into the
    // farewell.
    onRefused(_, code) {
      if (code === adultsOnly) navigation.replace('RazareroHome');
      if (code === 404) setGone(true);
    },
  });
  // The news tells of other people's departures too, hence the comparison with the id shown.
  useAppEvent('razareroGone', Matched, ({ idElseUser }) => idElseUser === id && setGone(true));

  if (isGone) {
    return (
      <Page>
        <StateView icon="heart" sticker="👋" title={words.gone} />
      </Page>
    );
  }

  // `??` falls back to the route's value while nothing is loaded, and also when a loaded age is
  // null: 31 from the route stays 31 in both cases.
  return (
    <Page title={isNew ? title : `Love Game - ${title}`} style={{ paddingBottom: bottom + 12 }}>
      <Motion motion="grow" style={styles.card}>
        <PersonCard
          person={{
            ...person,
            age: details.data?.age ?? person.age,
            hobbiesFinished: details.data?.hobbiesFinished ?? person.hobbiesFinished,
          }}
        >
          <View style={styles.buttons}>
            <Button
              full
              color={pink}
              icon="message"
              label={words.message}
              onPress={() =>
                pushScreen('MessagesContent', {
                  idElseUser: id,
                  profileImg,
                  pseudoElseUser: pseudo,
                })
              }
            />
            <Button
              full
              kind="second"
              label={words.seeOnRozider}
              onPress={() => pushScreen('Profile', { id })}
            />
          </View>
        </PersonCard>
      </Motion>
      {isNew && <Confetti />}
    </Page>
  );
}

/**
 * `buttons` needs its flex of 1 because PersonCard sets its children in a centred row; with it the
 * two full buttons stand one above the other across the whole width.
 */
const styles = StyleSheet.create({
  card: { flex: 1, marginHorizontal: 10, marginTop: 12 },
  buttons: { flex: 1, gap: 10 },
});
