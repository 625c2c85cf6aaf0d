import { StackActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { PayButton } from '../../../shared/ask/PayButton';
import { trade } from '../../../shared/ask/trade';
import { useRequest } from '../../../shared/ask/useRequest';
import { seenIn } from '../../../shared/net/requests';
import { flag, otherwise, record } from '../../../shared/net/shapes';
import type { SheetProps } from '../../../shared/open/names';
import { useNavigation } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { Button } from '../../../shared/ui/Button';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { showToast } from '../../../shared/ui/Toast';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { act } from '../records';
import * as texts from '../texts';

const price = 3000;

/** Their list tells whether it still hides them. */
const voters = {
  path: '/app/users/userShow.php',
  fields: { secondId: 0, type: 'votesDavovidir', limitNb: 0, newVersion: 1 },
  shape: record({ canShow: otherwise(flag, true) }),
  bare: true,
};

/** Members see how many have voted for them; the names have a price. */
export default function BlockedVotes({ onBought }: SheetProps<'modalDavovIdirBlockedVote'>) {
  const words = useTexts(texts.BlockedVotes);
  const { cancel } = useTexts(Main);
  const navigation = useNavigation();
  const { close } = useSheet();
  const [buy, isBuying] = useRequest(() =>
    trade({
      sheet: 'closesWhenDone',
      price,
      path: act,
      fields: { action: 'buyDavovidirWeekVoteDiscover' },
      arrival: seenIn(voters, ({ canShow }) => canShow),
      onDone() {
        showToast(words.discovered);
        onBought();
      },
    }),
  );
  return (
    <DialogPanel
      icon="lock"
      title={words.functionBlocked}
      text={words.functionBlockedDesc}
      cancel={close}
      cancelLabel={cancel}
    >
      <View style={styles.ways}>
        <PayButton label={words.pay} price={price} busy={isBuying} onPay={() => void buy()} />
        <Button
          full
          kind="second"
          label={words.obtainDetective}
          disabled={isBuying}
          onPress={() => navigation.dispatch(StackActions.replace('Badges', { goTo: 'detective' }))}
        />
      </View>
    </DialogPanel>
  );
}

const styles = StyleSheet.create({ ways: { alignSelf: 'stretch', gap: 8, marginTop: 20 } });
