import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { vibrate } from '../../../platform/haptics';
import { trade } from '../../../shared/ask/trade';
import { useParty } from '../../../shared/ask/useParty';
import { useRequest } from '../../../shared/ask/useRequest';
import { useQuiet } from '../../../shared/media/useQuiet';
import { record, textOrNull } from '../../../shared/net/shapes';
import type { ScreenProps } from '../../../shared/open/names';
import { navigationRef } from '../../../shared/open/navigation';
import { openSheet } from '../../../shared/open/openSheet';
import { useLeaveGuard } from '../../../shared/open/useLeaveGuard';
import { newestID } from '../../../shared/state/mergeMessages';
import { KeyboardSpace } from '../../../shared/ui/KeyboardSpace';
import { showToast } from '../../../shared/ui/Toast';
import { useBars } from '../../../shared/ui/useBars';
import { useTexts } from '../../../shared/words/texts';
import { newLine, shownMessages, tellRoom, useMessages } from '../chat';
import { OnNight } from '../Night';
import type { Player, Side } from '../records';
import { path } from '../records';
import * as texts from '../texts';
import { End } from './End';
import { hears } from './events';
import type { Game, GameAct, GameEvent } from './game';
import { goesOn, newGame, otherOf, playerOf, step } from './game';
import { Intro } from './Intro';
import { Play } from './Play';

const Told = record({ lastContentID: textOrNull });

/** Two members look for a number from 1 to 1000; whoever finds it takes the stake. */
export default function ZuzozOdovJustPrice({
  route: {
    params: { me, ...opened },
  },
  navigation,
}: ScreenProps<'ZuzozOdovJustPrice'>) {
  const words = useTexts(texts.ZuzozOdovJustPrice);
  const { top, bottom } = useSafeAreaInsets();
  const [game, tell] = useParty<Game, GameEvent, GameAct>({
    start: () => newGame(opened, me),
    step,
    goesOn,
    keeps: `just price ${opened.idJustPrice}`,
    hears,
    act,
    page: 'ZuzozOdovJustPrice',
    rests: true,
  });
  const { party, stage } = game;
  const { idJustPrice, infosUser1, infosUser2, gigs, number } = party;
  useQuiet();
  useBars('rgb(0,0,0)');
  useLeaveGuard(
    stage === 'end'
      ? null
      : (leave) =>
          openSheet('modalLeavePrevent', {
            text: words.saveDesc,
            leave() {
              leave();
              // The room below goes as well.
              navigationRef.dispatch(StackActions.popToTop());
            },
            dark: true,
          }),
  );

  // Whoever was away as the number was found hears of it by the room.
  const [before] = useState(() => newestID(shownMessages()));
  const finder = useMessages().find(
    ({ id, type, id_user, message }) =>
      Number(id) > before &&
      type === 'finishJustPrice' &&
      [party.idUser1, party.idUser2].includes(id_user) &&
      message.endsWith(` : ${number}`),
  )?.id_user;
  const hear = useEffectEvent((winner: string) => tell({ type: 'told', winner }));
  useEffect(() => {
    if (finder) hear(finder);
  }, [finder]);

  /** However often it is sent, it pays once. */
  const [report] = useRequest((winner: string | null) => {
    const [won, lost] =
      winner === infosUser1.idUser ? [infosUser1, infosUser2] : [infosUser2, infosUser1];
    const message = `${won.pseudo} a joué contre ${lost.pseudo} et lui a volé ${gigs} Doro car il a trouvé le juste prix : ${number}`;
    return trade({
      path: path.actions,
      fields: {
        action: 'setPartyJustPriceWinner',
        idJustPrice,
        winnerID: winner ?? 0,
        message: winner ? message : 'null',
      },
      gain: winner ? gigs : 0,
      shape: Told,
      unread: !winner,
      silent: true,
      onDone({ lastContentID: id }) {
        if (!winner || !id) return;
        const userWinInfos = sideOf(won);
        const line = { id, type: 'finishJustPrice', message };
        const result = {
          id_user_launch: infosUser1.idUser,
          idUserWinner: winner,
          gigs,
          idDuel: idJustPrice,
          userWinInfos,
          userLoseInfos: sideOf(lost),
        };
        tellRoom(newLine(userWinInfos, line, result));
      },
    });
  });

  async function settle(winner: string | null): Promise<void> {
    for (let tries = 0; tries < 4; tries += 1) {
      const reply = await report(winner);
      if (reply?.outcome === 'done') return;
      if (reply?.outcome === 'refused') break;
      await new Promise((resolve) => setTimeout(resolve, 3000));
    }
    if (winner) showToast(words.errorWinner, 'long');
  }

  function act(act: GameAct): void {
    if (act.do === 'buzz') vibrate(act.time);
    else if (act.do === 'report') void settle(act.winner);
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

const sideOf = ({ idUser: id_user, pseudo, profileImg, isAnonymous: anonymous }: Player): Side => ({
  id_user,
  pseudo,
  profileImg,
  anonymous,
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'rgb(0,0,0)' } });
