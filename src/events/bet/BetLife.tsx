import { useEffect, useEffectEvent } from 'react';
import { watchFront } from '../../platform/appState';
import { useAppEvent } from '../../shared/ask/appSocket';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { tabPressedAgain } from '../../shared/state/signals';
import { playSound } from '../../shared/ui/sounds';
import { useTone } from '../../shared/ui/useTone';
import { BetResult, changeBet, openBet } from './bet';

/** How many milliseconds the coin spins at least, and how long its side is shown alone. */
const spins = 8000;
const shows = 2000;

const toTop = () => tabPressedAgain.send('Home');

/** Once in a run of the app. */
let isAnnounced = false;

/** The bet goes on behind whatever is open: its time runs out, the service tells the side. */
export default function BetLife() {
  const bet = openBet.useValue();
  const { phase, endsAt = 0, result, isLost = false } = bet ?? {};
  const isOpen = phase === 'open';
  const isDrawing = phase === 'drawing';

  const [ask] = useRequest(() =>
    trade({
      path: '/app/events/rezizidoActions.php',
      fields: { type: 'result' },
      shape: BetResult,
      silent: true,
      onDone: (told) => changeBet(() => ({ result: told })),
      onRefused: () => changeBet(() => ({ isLost: true })),
      onFailed: () => changeBet(() => ({ isLost: true })),
    }),
  );
  const askResult = useEffectEvent(() => void ask());

  useTone(isDrawing && !isLost ? 'ding_rezizido' : null);

  useAppEvent(
    'newParticipationRezizido',
    () => true,
    () => changeBet(({ participants }) => ({ participants: participants + 1 })),
  );

  useEffect(() => {
    // The next news brings it back as it is then.
    const unwatch = watchFront((front) => !front && openBet.set(null));
    return () => {
      unwatch();
      openBet.set(null);
    };
  }, []);

  useEffect(() => {
    if (!isOpen) return;
    if (!isAnnounced) playSound('rezizido', toTop);
    isAnnounced = true;
    const left = endsAt - Date.now();
    const soon = setTimeout(() => openBet.get()?.side && toTop(), left - 3000);
    const end = setTimeout(() => {
      if (openBet.get()?.side) changeBet(() => ({ phase: 'drawing' }));
      else openBet.set(null);
    }, left);
    return () => {
      clearTimeout(soon);
      clearTimeout(end);
    };
  }, [isOpen, endsAt]);

  const isUnknown = isDrawing && !result && !isLost;
  useEffect(() => {
    if (isUnknown) askResult();
  }, [isUnknown]);

  const isKnown = isDrawing && Boolean(result);
  useEffect(() => {
    if (!isKnown) return;
    const wait = setTimeout(
      () =>
        changeBet(({ side, result: drawn }) => {
          playSound(side === drawn?.side ? 'good_answer' : 'bad_answer');
          return { phase: 'drawn' };
        }),
      endsAt + spins - Date.now(),
    );
    return () => clearTimeout(wait);
  }, [isKnown, endsAt]);

  const isShown = phase === 'drawn';
  useEffect(() => {
    if (!isShown) return;
    const wait = setTimeout(changeBet, shows, () => ({ phase: 'told' }));
    return () => clearTimeout(wait);
  }, [isShown]);

  return null;
}
