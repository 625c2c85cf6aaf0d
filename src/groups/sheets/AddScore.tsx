import { StyleSheet } from 'react-native';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { number, record } from '../../shared/net/shapes';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { ScoreBadge } from '../ScoreBadge';
import { raiseScore, useGroupInfo } from '../state';
import { GroupOptions } from '../texts';
import { actions, reload } from '../useGroup';
import { Amount } from './Amount';

const Added = record({ addScore: number });
const least = 30;

/** Raises the score of a group with one's own Doro. */
export default function AddScore({ idGroup }: SheetProps<'modalGroupAddScore'>) {
  const words = useTexts(GroupOptions);
  const { busy } = useSheet();
  const score = useGroupInfo(idGroup)?.score ?? '';
  const [add] = useRequest((value: number) =>
    trade({
      price: value,
      path: actions,
      fields: { action: 'addScore', idGroup, value },
      shape: Added,
      sheet: 'closesWhenDone',
      toast: 'long',
      onDone({ addScore }) {
        raiseScore(idGroup, addScore);
        showToast(`${words.scoreAdded} ${addScore}`, 'long');
      },
      // Its badge tells whether it was done.
      onFailed: () => void reload(idGroup),
    }),
  );

  return (
    <SheetPanel title={words.scoreGrp} text={words.scoreGrpDesc}>
      <Text weight="semi" color="link" style={styles.least}>
        {words.giveGigsDesc}
      </Text>
      <Amount
        busy={busy}
        onSend={(amount) =>
          amount !== null && amount >= least ? void add(amount) : showToast(words.minValue)
        }
        to={<ScoreBadge score={score} size={56} />}
        outcome={(amount) =>
          amount >= least && (
            <Text size="heading" color="online" center>
              {`+${Math.round(amount / 3)} score`}
            </Text>
          )
        }
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ least: { paddingHorizontal: 5, paddingBottom: 12 } });
