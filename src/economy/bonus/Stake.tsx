import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { list, record } from '../../shared/net/shapes';
import { balanceIn } from '../../shared/state/balance';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { FormScroll } from '../../shared/ui/FormScroll';
import { Input } from '../../shared/ui/Input';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { grouped } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Bid } from './keptStake';
import { Cell, keepStake } from './keptStake';
import { GigsBet } from './texts';

const Grid = record({ bidGrid: list(Cell) });

interface StakeProps {
  onStaked: (bid: Bid) => void;
  /** A stake may wait for its cell already: from another device, or as its answer was lost. */
  onMissed: () => void;
}

/** How much the member puts on it. */
export function Stake({ onStaked, onMissed }: StakeProps) {
  const texts = useTexts(GigsBet);
  const language = useLanguage();
  const gigs = useStore(balanceIn);
  const [typed, setTyped] = useState('');
  const stake = Number(typed);
  const [send, busy] = useRequest(() =>
    trade({
      path: '/app/economy/gigsBid.php',
      fields: { action: 'play', gigsBetNumber: typed },
      shape: Grid,
      price: stake,
      toast: 'long',
      onDone({ bidGrid: grid }) {
        const bid = { grid, stake, tried: null };
        keepStake(bid);
        onStaked(bid);
      },
      onRefused() {
        keepStake(null);
        onMissed();
      },
      onFailed: onMissed,
    }),
  );

  function put() {
    if (stake <= 0) return;
    // Its answer may be lost though it counts.
    keepStake({ grid: [], stake, tried: null });
    void send();
  }

  return (
    <FormScroll contentContainerStyle={styles.form}>
      <Text size="screen" center>
        {texts.howMuch}
      </Text>
      <View style={styles.field}>
        <Picture name="gigs" size={30} />
        <Input
          autoFocus
          label={texts.amount}
          placeholderTextColor="rgb(104,98,112)"
          inputMode="numeric"
          maxLength={4}
          value={typed}
          editable={!busy}
          onChangeText={(next) => setTyped(next.replace(/\D/g, ''))}
          onSubmitEditing={put}
          style={styles.input}
        />
      </View>
      <Text color="quiet" center>{`${grouped(gigs, language)} Doro`}</Text>
      <Button
        ground="loggedOut"
        label={stake > 0 ? `${texts.bid} ${grouped(stake, language)} Doro` : texts.bid}
        disabled={stake <= 0}
        busy={busy}
        onPress={put}
      />
      <Text color="quiet" center style={styles.rules}>
        {texts.onceADay}
      </Text>
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, justifyContent: 'center', gap: 16, paddingHorizontal: 32 },
  field: {
    ...inRow(8),
    alignSelf: 'center',
    width: 180,
    height: 56,
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: 'white',
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 56,
    fontSize: 22,
    fontFamily: 'SignikaNegative-Bold',
    color: 'rgb(0, 112, 146)',
  },
  rules: { paddingTop: 16 },
});
