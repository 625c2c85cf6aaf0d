import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useQuiet } from '../../shared/media/useQuiet';
import type { Read } from '../../shared/net/shapes';
import { flag, list, number, record, text } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { Failed } from '../../shared/ui/Failed';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { RoundButton } from '../../shared/ui/RoundButton';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Festive } from '../Festive';
import { BidGrid } from './BidGrid';
import { Stake } from './Stake';
import type { Bid } from './keptStake';
import { Cell, keepStake, keptStake } from './keptStake';
import { GigsBet as Texts } from './texts';

/** `bidGrid` and `gigsBetNumber`: a stake that still waits for its cell. */
const State = record({ userBid: flag, bidGrid: list(Cell), gigsBetNumber: number, error: text });

/** Once a day: a stake, and one cell to pick. */
export default function GigsBet({ navigation }: ScreenProps<'GigsBet'>) {
  const texts = useTexts(Texts);
  const { close } = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const [staked, setStaked] = useState<Bid | null>(null);
  const [isFree, setFree] = useState(false);
  const state = useLoaded({
    path: '/app/economy/gigsBid.php',
    fields: { action: 'check' },
    shape: State,
    // Whoever has staked already is refused: their stake may still wait for its cell.
    bare: 'always',
    onLoaded: (told) => void goOn(told),
  });
  // What is staked must not be left before a cell has been tried.
  const isHeld = Boolean(staked?.grid.length) && !isFree;
  useLeaveGuard(isHeld ? () => {} : null);
  useQuiet(isHeld);

  /** The service says whether the member may bid; not every one tells what waits for its cell. */
  async function goOn({ userBid, bidGrid: grid, gigsBetNumber: stake, error }: Read<typeof State>) {
    if (userBid) return keepStake(null);
    const kept = await keptStake();
    const bid = grid.length ? { grid, stake, tried: kept?.tried ?? null } : kept;
    if (bid) return setStaked(bid);
    showToast(error || texts.alreadyBet);
    if (navigation.isFocused()) navigation.goBack();
  }

  return (
    <Festive whole colors={['rgb(30, 110, 140)', 'rgb(40, 90, 140)', 'rgb(22, 52, 92)']}>
      <View style={styles.top}>
        {!isHeld && (
          <RoundButton icon="close" label={close} color="white" onPress={navigation.goBack} />
        )}
      </View>
      <View style={[styles.page, { paddingBottom: bottom + 16 }]}>
        {staked ? (
          <BidGrid {...staked} onTried={() => setFree(true)} />
        ) : state.data?.userBid ? (
          <Stake onStaked={setStaked} onMissed={state.renew} />
        ) : state.status === 'failed' ? (
          <Failed error={state.error} onRetry={state.refresh} />
        ) : (
          <Motion motion="drop" style={styles.coin}>
            <Motion motion="shake">
              <Picture name="gigs" size={100} />
            </Motion>
          </Motion>
        )}
      </View>
    </Festive>
  );
}

const styles = StyleSheet.create({
  top: { height: 52, justifyContent: 'center', paddingHorizontal: 4 },
  page: { flex: 1 },
  coin: { marginVertical: 'auto', alignSelf: 'center' },
});
