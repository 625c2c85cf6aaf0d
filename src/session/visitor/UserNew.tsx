/*
 * Leads a new member through nine pages, one at a time, and keeps the number of the current page
 * on the device at each change. The pages get their way on as onNext and know nothing of each
 * other; the order, the skipping and the way back are decided here. What must outlive a page, such
 * as the birth date, the photo and the interests, is held here too, because a page is unmounted
 * when the next one comes.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LocalFile } from '../../platform/files';
import { useBackKey } from '../../platform/useBackKey';
import { appStatus } from '../../shared/state/appStatus';
import { dispatch } from '../../shared/state/store';
import { BrandGround } from '../../shared/ui/BrandGround';
import { Calm } from '../../shared/ui/Calm';
import { Motion } from '../../shared/ui/Motion';
import { useSignedOut } from '../start/useSignedOut';
import { firstStep, keepStep } from './firstSteps';
import { BirthDate } from './onboarding/BirthDate';
import { City } from './onboarding/City';
import { Gender } from './onboarding/Gender';
import { Interests } from './onboarding/Interests';
import { Ready } from './onboarding/Ready';
import { SecondInterests } from './onboarding/SecondInterests';
import { Suggestions } from './onboarding/Suggestions';
import { TakenPhoto } from './onboarding/TakenPhoto';
import { useInterests } from './onboarding/useInterests';
import { Welcome } from './onboarding/Welcome';

/** A new member tells a little about themselves and finds people and subjects they like. */
export default function UserNew() {
  // The number is wrapped in an object so that each visit to a page has an identity of its own.
  // Going from 1 back to 0 and on to 1 again gives the same number but another object, and that is
  // how goOn tells a late answer from a fresh one.
  const [place, setPlace] = useState(() => ({ page: firstStep() }));
  const { page } = place;
  const [birthDate, setBirthDate] = useState('');
  const [photo, setPhoto] = useState<LocalFile | null>(null);
  const interests = useInterests();
  // An answer may come after the member has left: then it leads nowhere, even if they are back.
  const goOn = (to: number) => setPlace((now) => (now === place ? { page: to } : now));
  const next = () => goOn(page + 1);
  // Without a main interest there is nothing to be more precise about.
  const skips = interests.groups.length === 0;
  // With no main interest the way on leads from 6 to 8, so the way back from 8 must subtract 2 as
  // well; otherwise it would show the page that was skipped. It reads pages, which is declared
  // further down, so it may only be called once the render is through.
  const back = () => goOn(page - (skips && page === pages.length - 1 ? 2 : 1));
  // On page 0 a step back would give -1, for which there is no page.
  useBackKey(back, page > 0);
  useEffect(() => void keepStep(page), [page]);
  useSignedOut();

  function finish() {
    // The step in memory is back at 0 before the two dispatches run, since keepStep sets it ahead
    // of its first await. The removal from storage goes on by itself.
    void keepStep(null);
    dispatch({ type: 'SET_APP_STATUS', value: appStatus.startingUp });
    dispatch({ type: 'SET_NEW_USER', value: true });
  }

  // The place in this list is the number that is kept on the device, and firstSteps.ts goes back
  // to 6 at most, which is Interests here. Whoever adds, removes or moves a page before it must
  // change that number as well.
  const pages = [
    <Welcome key="welcome" onNext={next} />,
    <City key="city" onNext={next} />,
    <Gender key="gender" onNext={next} />,
    <BirthDate key="birthDate" told={birthDate} onTold={setBirthDate} onNext={next} />,
    <TakenPhoto key="photo" sent={photo} onSent={setPhoto} onNext={next} />,
    <Suggestions key="suggestions" onNext={next} />,
    <Interests key="interests" interests={interests} onNext={() => goOn(page + (skips ? 2 : 1))} />,
    <SecondInterests key="more" interests={interests} onNext={next} />,
    <Ready key="ready" photo={photo && photo.uri} onFinish={finish} />,
  ];

  // The key makes Motion mount anew for each page, so that the state of one page never leaks into
  // the next. The bars count the current page as done: on page 2, three of the nine are white.
  return (
    <BrandGround>
      <Motion key={page} motion="rise" style={styles.page}>
        {pages[page]}
      </Motion>
      {/* It comes with an answer, for which a finger may have grown impatient. */}
      <Calm after={page} />
      <View style={styles.steps} aria-hidden>
        {pages.map(({ key }, step) => (
          <View key={key} style={[styles.step, step <= page && styles.done]} />
        ))}
      </View>
    </BrandGround>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  steps: {
    position: 'absolute',
    left: 24,
    right: 24,
    bottom: 18,
    flexDirection: 'row',
    gap: 4,
    pointerEvents: 'none',
  },
  step: { flex: 1, height: 3, borderRadius: 2, backgroundColor: 'rgba(255,255,255,.25)' },
  done: { backgroundColor: 'white' },
});
