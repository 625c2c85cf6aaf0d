import { sendToAll } from '../../shared/ask/appSocket';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { session } from '../../shared/net/session';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { balanceIn } from '../../shared/state/balance';
import { newsWanted } from '../../shared/state/signals';
import { useStore } from '../../shared/state/store';
import { Icon } from '../../shared/ui/pictures/Icon';
import { decimal, grouped } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { StakeSheet } from '../StakeSheet';
import { gainOf, openBet } from './bet';
import { ground } from './look';
import { Rezizido } from './texts';

/** The bet is closed. */
const closed = 814;

/** How much the member puts on heads or on tails. */
export default function StakeOnSide({
  choosedBet: side,
  rezizidoInfos: bet,
}: SheetProps<'modalRezizido'>) {
  const texts = useTexts(Rezizido);
  const language = useLanguage();
  const gigs = useStore(balanceIn);
  const { leave } = useSheet();
  const [send, busy] = useRequest((stake: number) =>
    trade({
      path: '/app/events/rezizidoActions.php',
      fields: { type: 'bet', choosedBet: side, gigs: stake },
      price: stake,
      sheet: 'closesWhenDone',
      onDone() {
        const now = openBet.get() ?? bet;
        // Also where its time has run out meanwhile: the stake counts, so the member sees what it brings.
        openBet.set({ ...now, side, stake, participants: now.participants + 1 });
        sendToAll('newParticipationRezizido', { data: session.idUserSession });
      },
      onRefused(code) {
        if (code !== closed) return;
        openBet.set(null);
        leave();
      },
      // The service may have it all the same: then the news tell.
      onFailed: () => newsWanted.send(),
    }),
  );

  return (
    <StakeSheet
      title={`${texts.betOn} ${side === 1 ? texts.heads : texts.tails}`}
      icon={<Icon name="hand-coin" size={28} color="white" />}
      colors={ground}
      text={`${texts.odds} : ${decimal(bet.rating, language)} · ${texts.betMax} : ${grouped(Math.floor(gigs / bet.rating), language)}`}
      rules={texts.rezizidoDesc}
      verb={texts.stake}
      promise={(stake) => `${texts.winProb} : ${grouped(gainOf(stake, bet.rating), language)} Doro`}
      maxLength={5}
      busy={busy}
      onStake={(stake) => void send(stake)}
    />
  );
}
