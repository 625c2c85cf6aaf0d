import { StyleSheet } from 'react-native';
import { emojiPacks } from '../../../content/emojiPacks';
import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { packPrice } from '../../wares';
import { buy } from '../buy';
import { Doro } from '../texts';
import { BuySheet } from './BuySheet';

/** A pair of emojis for the reactions to one's posts. */
export default function BuyEmojis({ pack, onBought }: SheetProps<'modalShopBuyEmojis'>) {
  const texts = useTexts(Doro);
  const [send] = useRequest(() =>
    buy({
      fields: { action: 'buyEmojiPackOpinion', pack },
      price: packPrice,
      bought: texts.packPurchased,
      onBought,
    }),
  );
  return (
    <BuySheet
      title={texts.buyEmojiPacks}
      text={texts.buyEmojiPacksDesc}
      price={packPrice}
      onBuy={() => void send()}
    >
      <Text style={styles.emojis}>{emojiPacks[pack]?.join('   ')}</Text>
    </BuySheet>
  );
}

const styles = StyleSheet.create({ emojis: { fontSize: 48, lineHeight: 62 } });
