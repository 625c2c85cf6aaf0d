import { vibrate } from '../../platform/haptics';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useParty } from '../../shared/ask/useParty';
import { orNull, record, text } from '../../shared/net/shapes';
import { useNavigation } from '../../shared/open/navigation';
import { changeBalance } from '../../shared/state/balance';
import { playSound } from '../../shared/ui/sounds';
import { showToast } from '../../shared/ui/Toast';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { End } from '../play/End';
import { TimeBar } from '../play/TimeBar';
import { ownPlayer } from '../play/usePlay';
import { Party as PartyWords } from '../texts';
import type { Evening, EveningAct, EveningEvent } from './evening';
import { eveningStep, firstEvening, goesOn, hears, isNear, isOn, prizes, rankIn } from './evening';
import { EveningRound } from './EveningRound';
import { EveningStart, Opening } from './EveningStart';
import { EventPage } from './EventPage';
import { evening as look } from './looks';
import * as texts from './texts';
import { ordinal } from './texts';

const Home = record({ btestInfos: orNull(record({ title: text })) });

/** The blind test of the evening: one song at a time, for everybody at once. */
export default function BlindTest() {
  const words = useTexts(texts.BlindTest);
  const partyWords = useTexts(PartyWords);
  const language = useLanguage();
  const navigation = useNavigation();
  const home = useLoaded({
    path: '/app/events/blindtestActions.php',
    fields: { type: 'loadHome' },
    shape: Home,
    // Without a next one, its box is missing.
    onRefused(error, code) {
      if (code !== 404) return;
      showToast(error);
      navigation.goBack();
    },
  });
  const [evening, tell] = useParty<Evening, EveningEvent, EveningAct>({
    start: () => firstEvening(ownPlayer()),
    step: eveningStep,
    goesOn,
    hears,
    reportsAs: 'BlindTest',
    rests: true,
    isLit: isNear,
    act(act) {
      switch (act.do) {
        case 'say':
          return showToast(partyWords[act.words], 'long');
        case 'sound':
          return playSound(act.name);
        case 'vibrate':
          return vibrate(250);
        case 'win':
          return changeBalance(act.doro);
      }
    },
  });

  const { party, clock } = evening;
  const status = party?.gameStatus ?? 'waiting';
  const isPlaying = isOn(evening);
  const isLast = party?.indexCurrentQuestion === (party?.questionsNB ?? 0) - 1;
  const rank = status === 'finished' ? rankIn(party!, evening.me) : 0;
  const won = [words.win1, words.win2, words.win3][rank - 1] ?? words.noWin;
  return (
    <EventPage
      kind={look}
      title={isPlaying ? party?.title || 'Blind Test' : undefined}
      subtitle={
        clock || !party
          ? counted(party?.dataUsers.length ?? 0, words.players, language)
          : isLast
            ? words.results
            : words.nextRound
      }
      timer={clock && <TimeBar key={clock.key} clock={clock} />}
      loss={isPlaying ? words.leaveGameDesc : null}
      isSure={evening.isSure || !isPlaying}
      bare={status === 'finished'}
    >
      {status === 'waiting' && (
        <EveningStart startsIn={evening.startsIn} next={home.data?.btestInfos?.title} />
      )}
      {status === 'launching' && <Opening title={party!.title} />}
      {isPlaying && <EveningRound evening={evening} party={party!} tell={tell} />}
      {status === 'finished' && (
        <End
          kind={look}
          party={party!}
          result={rank ? `${words.finished} ${ordinal(rank, language)}, ${won}` : undefined}
          prizes={prizes}
          onLeave={navigation.goBack}
        />
      )}
    </EventPage>
  );
}
