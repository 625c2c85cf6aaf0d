import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PayButton } from '../../../shared/ask/PayButton';
import { useSheet } from '../../../shared/open/openSheet';
import { inRow } from '../../../shared/ui/inRow';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Doro } from '../texts';

interface BuySheetProps {
  title: string;
  text: string;
  price: number;
  color?: string;
  isOwned?: boolean;
  onBuy: () => void;
  /** In the place of the price, for whoever may not buy it. */
  instead?: ReactNode;
  /** What is sold. */
  children: ReactNode;
}

/** One look at what is sold and what it costs, before it is bought. */
export function BuySheet({
  title,
  text,
  price,
  color,
  isOwned,
  onBuy,
  instead,
  children,
}: BuySheetProps) {
  const texts = useTexts(Doro);
  const { busy } = useSheet();
  return (
    <SheetPanel title={title} text={text}>
      <View style={styles.ware}>{children}</View>
      <View style={styles.foot}>
        {isOwned ? (
          <View style={styles.owned}>
            <Icon name="check-circle" size={20} color="online" />
            <Text weight="semi">{texts.alreadyGot}</Text>
          </View>
        ) : (
          instead || (
            <PayButton
              label={texts.purchase}
              price={price}
              color={color}
              busy={busy}
              onPay={onBuy}
            />
          )
        )}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  ware: { alignItems: 'center', gap: 8, paddingVertical: 12 },
  foot: { gap: 10, paddingHorizontal: 5, paddingVertical: 8 },
  owned: { ...inRow(8), justifyContent: 'center', minHeight: 50 },
});
