import { StyleSheet, View } from 'react-native';
import { deviceFacts } from '../../../platform/device';
import { PayButton } from '../../../shared/ask/PayButton';
import { trade } from '../../../shared/ask/trade';
import { useRequest } from '../../../shared/ask/useRequest';
import { useDeviceId } from '../../../shared/basics/useDeviceId';
import { seenIn } from '../../../shared/net/requests';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { takeRewards } from '../../../shared/state/ownRecord';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { Badges } from '../texts';
import { statusOn } from '../useGradeStatus';

const price = 2000;

/** The one question before a week of Premium is paid for. */
export default function PremiumWeek({ until }: SheetProps<'modalConfirmPremiumGigs'>) {
  const texts = useTexts(Badges);
  const { obtain, week, cancel } = useTexts(Main);
  const { busy, close, replace } = useSheet();
  const deviceID = useDeviceId();
  const [take] = useRequest(() =>
    trade({
      path: '/app/users/userSetPremium.php',
      fields: { type: 4, platform: deviceFacts().platform },
      price,
      arrival: seenIn(
        statusOn(deviceID),
        ({ isPremiumUser, expirePremium }) => isPremiumUser && expirePremium !== until,
      ),
      sheet: 'stays',
      toast: 'long',
      onDone() {
        takeRewards([{ type: 'grade', value: 'premium' }]);
        replace('modalApprovedBadge', { optionBought: 'premium' });
      },
    }),
  );
  return (
    <DialogPanel
      icon={<Picture name="premiumBadge" size={50} />}
      title={`Premium 1 ${week}`}
      text={texts.confirmWeekPremium}
      cancel={close}
      cancelLabel={cancel}
    >
      <View style={styles.pay}>
        <PayButton label={obtain} price={price} busy={busy} onPay={() => void take()} />
      </View>
    </DialogPanel>
  );
}

const styles = StyleSheet.create({ pay: { alignSelf: 'stretch', gap: 10, marginTop: 20 } });
