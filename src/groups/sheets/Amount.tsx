import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from '../../shared/state/store';
import { Face } from '../../shared/ui/Face';
import { Field } from '../../shared/ui/Field';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { useNarrow } from '../../shared/ui/useNarrow';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { amountIn } from '../score';
import { GroupOptions } from '../texts';

interface AmountProps {
  /** Who or what gets it. */
  to: ReactNode;
  busy: boolean;
  /** Sends it; null: there is no amount. */
  onSend: (amount: number | null) => void;
  /** What it will bring, as soon as it counts. */
  outcome?: (amount: number) => ReactNode;
}

const longest = 4;

/** So many Doro, from the member to somebody or something. */
export function Amount({ to, busy, onSend, outcome }: AmountProps) {
  const words = useTexts(GroupOptions);
  const { confirm } = useTexts(Main);
  const picture = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);
  const isNarrow = useNarrow();
  const [text, setText] = useState('');
  const amount = text.length <= longest ? amountIn(text) : null;
  const isWrong = text !== '' && text.length <= longest && amount === null;

  return (
    <View style={styles.sheet}>
      <View style={[styles.row, isNarrow && styles.narrow]}>
        <Face picture={picture} size={50} />
        <Field
          autoFocus
          label={words.amount}
          keyboardType="number-pad"
          returnKeyType="send"
          atMost={longest}
          error={isWrong ? words.wholeAmount : null}
          value={text}
          onChangeText={setText}
          editable={!busy}
          onSubmitEditing={() => {
            // What is wrong with anything else stands below it.
            if (amount !== null || !text) onSend(amount);
          }}
          right={
            <RoundButton
              icon="check"
              label={confirm}
              ground="gradient"
              disc={36}
              size={20}
              busy={busy}
              disabled={amount === null}
              onPress={() => onSend(amount)}
              style={styles.confirm}
            />
          }
          style={styles.field}
        />
        <Icon name="arrow-right" color="quiet" />
        {to}
      </View>
      {amount !== null && outcome?.(amount)}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 12, paddingTop: 4, paddingBottom: 12, paddingHorizontal: 5 },
  row: inRow(10),
  // Else the field cuts its own word off.
  narrow: { gap: 6 },
  field: { flex: 1 },
  confirm: { marginRight: -14 },
});
