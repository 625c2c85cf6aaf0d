import { trade } from '../../../shared/ask/trade';
import { useRequest } from '../../../shared/ask/useRequest';
import { deviceFacts } from '../../../platform/device';
import { useSheet } from '../../../shared/open/openSheet';
import { dispatch } from '../../../shared/state/store';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { Badges } from '../texts';

/** The one question before a week of Premium is paid for. */
export default function PremiumWeek() {
  const texts = useTexts(Badges);
  const { obtain, week } = useTexts(Main);
  const { busy, close, replace } = useSheet();
  const [take] = useRequest(() =>
    trade({
      path: '/app/users/userSetPremium.php',
      fields: { type: 4, platform: deviceFacts().platform },
      price: 2000,
      sheet: 'stays',
      toast: 'long',
      onDone() {
        dispatch({ type: 'ADD_USER_REWARDS', rewards: [{ type: 'grade', value: 'premium' }] });
        replace('modalApprovedBadge', { optionBought: 'premium' });
      },
    }),
  );
  return (
    <DialogPanel
      icon={<Picture name="premiumBadge" size={50} />}
      title={`Premium 1 ${week}`}
      text={texts.confirmWeekPremium}
      action={{ label: `${obtain} · 2 000 Doro`, busy, onPress: () => void take() }}
      cancel={close}
    />
  );
}
