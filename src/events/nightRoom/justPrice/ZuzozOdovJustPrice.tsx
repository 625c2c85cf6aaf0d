/*
 * Runs one party on the screen: useParty holds the game and passes events through step, and what
 * step wants done outside comes back to act as buzzes, toasts and reports. The stage alone picks
 * which of three views is shown; a typed guess goes in through tell. A second way in is the room's
 * chat, where a message that names the finder becomes a 'told' event.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { vibrate } from '../../../platform/haptics';
import { useParty } from '../../../shared/ask/useParty';
import { useQuiet } from '../../../shared/media/useQuiet';
import type { ScreenProps } from '../../../shared/open/names';
import { navigationRef } from '../../../shared/open/navigation';
import { openSheet } from '../../../shared/open/openSheet';
import { useLeaveGuard } from '../../../shared/open/useLeaveGuard';
import { newestID } from '../../../shared/state/mergeMessages';
import { KeyboardSpace } from '../../../shared/ui/KeyboardSpace';
import { showToast } from '../../../shared/ui/Toast';
import { useBars } from '../../../shared/ui/useBars';
import { useTexts } from '../../../shared/words/texts';
import { shownMessages, useMessages } from '../chat';
import { OnNight } from '../Night';
import * as texts from '../texts';
import { End } from './End';
import { hears } from './events';
import type { Game, GameAct, GameEvent } from './game';
import { goesOn, newGame, otherOf, playerOf, step } from './game';
import { Intro } from './Intro';
import { Play } from './Play';
import { tellsEnd, useReport } from './useReport';

/** Two members look for a number from 1 to 1000; whoever finds it takes the stake. */
export default function ZuzozOdovJustPrice({
  route: {
    params: { me, ...opened },
  },
  navigation,
}: ScreenProps<'ZuzozOdovJustPrice'>) {
  const words = useTexts(texts.ZuzozOdovJustPrice);
  const { top, bottom } = useSafeAreaInsets();
  // The params without `me` are the party that newGame starts from. `act` is hoisted from below,
  // but it reads `report`, which is set later in the render, so it must not be called before the
  // render has got there.
  const [game, tell] = useParty<Game, GameEvent, GameAct>({
    start: () => newGame(opened, me),
    step,
    goesOn,
    keeps: `just price ${opened.idJustPrice}`,
    hears,
    act,
    page: 'ZuzozOdovJustPrice',
    rests: true,
    isLit: ({ stage }) => stage !== 'end',
  });
  const { party, stage } = game;
  useQuiet();
  useBars('rgb(0,0,0)');
  // Once the party has ended there is nothing to lose, so null takes the place of the question.
  useLeaveGuard(
    stage === 'end'
      ? null
      : (leave) =>
          openSheet('modalLeavePrevent', {
            text: words.saveDesc,
            leave() {
              leave();
              // A game takes the place of the room as well, once this question has left.
              const { routes } = navigation.getState();
              // The routes are read after leave(), so they show the stack without what it removed.
              // If a party is still among them, the stack stays; otherwise it is cleared down to
              // its first screen.
              if (routes.some(({ name }) => name === 'ZuzozOdovJustPrice')) return;
              navigationRef.dispatch(StackActions.popToTop());
            },
            dark: true,
          }),
    false,
  );

  // Whoever was away as the number was found hears of it by the room.
  const [before] = useState(() => newestID(shownMessages()));
  // Undefined until a message fits. `before` is taken once, at the first render, so that later
  // messages don't move the mark they are compared with.
  const finder = useMessages().find(tellsEnd(party, before))?.id_user;
  // An effect event sees the newest `tell` without being a dependency, so the effect runs again
  // only for another finder. If the game already has a winner, step ignores it.
  const hear = useEffectEvent((winner: string) => tell({ type: 'told', winner }));
  useEffect(() => {
    if (finder) hear(finder);
  }, [finder]);

  const report = useReport(party, before);
  // Carries out what step has decided. 'otherSkipped' can't be looked up like the other words,
  // because the other player's name goes between its two halves.
  function act(act: GameAct): void {
    if (act.do === 'buzz') vibrate(act.time);
    else if (act.do === 'report') void report(act.winner);
    else if (act.words === 'otherSkipped')
      showToast(`${words.tour} ${playerOf(game, otherOf(game)).pseudo} ${words.skip}`, 'long');
    else showToast(words[act.words], 'long');
  }

  const leave = () => navigation.goBack();
  return (
    <OnNight>
      <View style={styles.page}>
        <KeyboardSpace style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
          {stage === 'intro' && <Intro party={party} />}
          {stage === 'play' && (
            <Play game={game} onGuess={(text) => tell({ type: 'guess', text })} onLeave={leave} />
          )}
          {stage === 'end' && <End game={game} onLeave={leave} />}
        </KeyboardSpace>
      </View>
    </OnNight>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'rgb(0,0,0)' } });
