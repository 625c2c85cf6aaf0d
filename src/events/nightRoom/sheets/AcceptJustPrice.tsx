import { useRequest } from '../../../shared/ask/useRequest';
import { trade } from '../../../shared/ask/trade';
import type { SheetProps } from '../../../shared/open/names';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { path } from '../records';
import { ZuzozOdov } from '../texts';
import { Accept, isGone } from './Accept';

export default function AcceptJustPrice({
  duelJustPrice,
  onAccepted,
  onGone,
}: SheetProps<'modalZuzozOdovAcceptJustPrice'>) {
  const words = useTexts(ZuzozOdov);
  const { id, pseudo, message } = duelJustPrice;

  const [accept, accepting] = useRequest(() =>
    trade({
      path: path.actions,
      fields: { action: 'acceptJustPrice', idJustPrice: message, idMessage: id },
      sheet: 'closesWhenDone',
      onDone: onAccepted,
      onRefused(code) {
        if (isGone(code)) onGone();
      },
    }),
  );

  return (
    <Accept
      challenge={duelJustPrice}
      title={words.launchAJustPrice}
      text={`${words.acceptJustPriceDesc} ${pseudo}, ${words.acceptDuelDesc2}.`}
      busy={accepting}
      onAccept={() => void accept()}
    >
      <Text center style={{ color: 'rgb(255,120,39)' }}>
        {words.rulesJustPrice}
      </Text>
    </Accept>
  );
}
