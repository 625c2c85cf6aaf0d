import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { seenIn } from '../../shared/net/requests';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Picture } from '../../shared/ui/pictures/Picture';
import { useTexts } from '../../shared/words/texts';
import { StakeSheet } from '../StakeSheet';
import { night } from './look';
import { ownSeat } from './records';
import { Roulette } from './texts';

/** They sit there already. */
const seated = 250;

export default function Participate({ onSeated }: SheetProps<'modalParticipateRoulette'>) {
  const texts = useTexts(Roulette);
  const { leave } = useSheet();
  const [send, busy] = useRequest((gigs: number) =>
    trade({
      path: '/app/events/rouletteActions.php',
      fields: { action: 'setParticipate', gigs },
      price: gigs,
      arrival: seenIn(ownSeat, ({ statusPage }) => statusPage === 1),
      sheet: 'closesWhenDone',
      onDone: onSeated,
      onRefused(code) {
        if (code !== seated) return false;
        leave();
        onSeated();
        return true;
      },
      // They may sit there all the same.
      onFailed: onSeated,
    }),
  );
  return (
    <StakeSheet
      title={texts.soldRoulette}
      icon={<Picture name="roulette" size={32} />}
      colors={night}
      text={texts.enterGigsNB}
      verb={texts.bring}
      busy={busy}
      onStake={(gigs) => void send(gigs)}
    />
  );
}
