import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trade } from '../../../shared/ask/trade';
import { useRequest } from '../../../shared/ask/useRequest';
import { seenIn } from '../../../shared/net/requests';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { takeRewards } from '../../../shared/state/ownRecord';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { Motion } from '../../../shared/ui/Motion';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { playSound } from '../../../shared/ui/sounds';
import { Text } from '../../../shared/ui/Text';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { home } from '../records';
import { Referral } from '../texts';

/** Milliseconds, once it is the member's. */
const bounces = 3000;

/** The gift for a friend: it bounces until the service has given it, and a moment longer. */
export default function Gift({ idRefer, onTaken, onOutdated }: SheetProps<'modalGiftReferral'>) {
  const texts = useTexts(Referral);
  const { month } = useTexts(Main);
  const { close, hold } = useSheet();
  function lookAgain() {
    close();
    onOutdated();
  }
  const [isTaken, setTaken] = useState(false);
  const [isOpen, setOpen] = useState(false);
  const [take] = useRequest(() =>
    trade({
      path: '/app/users/referralActions.php',
      fields: { action: 'getGift', idRefer },
      gain: 500,
      arrival: seenIn(home, ({ dataReferrals }) =>
        dataReferrals.some(({ id, status }) => id === idRefer && status === 2),
      ),
      sheet: 'stays',
      onDone() {
        takeRewards([{ type: 'grade', value: 'premium' }]);
        onTaken();
        setTaken(true);
      },
      onRefused: lookAgain,
      onFailed: lookAgain,
    }),
  );
  const begin = useEffectEvent(() => void take());
  useEffect(() => begin(), []);
  const keep = useEffectEvent(() => hold());
  useEffect(() => {
    if (!isTaken) return;
    const release = keep();
    const open = setTimeout(() => {
      release();
      setOpen(true);
      playSound('gigs_bonus');
    }, bounces);
    return () => clearTimeout(open);
  }, [isTaken]);

  return (
    <DialogPanel title={texts.youWin} cancel={isOpen ? close : undefined}>
      <View style={styles.room}>
        {isOpen ? (
          <Motion motion="grow" style={styles.rewards}>
            <Reward picture="premium" label={`Premium 1 ${month}`} />
            <Reward picture="gigs" label="500 Doro" />
          </Motion>
        ) : (
          <Motion motion="shake">
            <Picture name="gift" size={96} />
          </Motion>
        )}
      </View>
    </DialogPanel>
  );
}

function Reward({ picture, label }: { picture: 'premium' | 'gigs'; label: string }) {
  return (
    <View style={styles.reward}>
      <Picture name={picture} size={56} />
      <Text size="heading" center>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { height: 180, justifyContent: 'center' },
  rewards: { flexDirection: 'row', gap: 24 },
  reward: { alignItems: 'center', gap: 10 },
});
