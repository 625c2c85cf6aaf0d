import { StyleSheet, View } from 'react-native';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import type { SheetProps } from '../../shared/open/names';
import { useNavigation } from '../../shared/open/navigation';
import { useSheet } from '../../shared/open/openSheet';
import { dispatch, getState, useStore } from '../../shared/state/store';
import { Avatar } from '../../shared/ui/Avatar';
import { Button } from '../../shared/ui/Button';
import { Picture } from '../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { rarityOf } from './outlines';
import * as texts from './texts';

/** An outline on the member's own picture, and what it costs. It is worn at once. */
export default function BuyOutline({ outline: place, onBought }: SheetProps<'modalBuyOutline'>) {
  const words = useTexts(texts.Outlines);
  const navigation = useNavigation();
  const { busy } = useSheet();
  const { profile_img } = useStore((state) => state.profileUpdate.userInfos);
  const isVIP = useStore((state) => state.profileUpdate.isVIPUser);
  const outline = useStore((state) => state.homeReducers.profileOutlineColors[place]);
  const { name, color, price } = rarityOf(outline!);

  const [buy] = useRequest(() =>
    trade({
      price,
      path: '/app/economy/gigsActions.php',
      fields: { action: 'buyOutlineColor', colorID: place },
      sheet: 'closesWhenDone',
      onDone() {
        const owned = getState().profileUpdate.userColorsOutline;
        dispatch({ type: 'SET_USER_OUTLINE_COLORS', value: [...owned, place] });
        dispatch({
          type: 'EDIT_USER_INFOS',
          value: { type: 'profile_outline_color', newValue: place },
        });
        showToast(words.colorBought, 'long');
        onBought();
      },
    }),
  );

  function press() {
    if (isVIP) return void buy();
    showToast(words.needVIP);
    navigation.replace('Badges', { goTo: 'vip' });
  }

  return (
    <SheetPanel title={words.titleOutline} text={words.noOwn}>
      <View style={styles.row}>
        <Avatar user={{ profile_img, profile_outline_color: place }} size={65} />
        <View style={styles.words}>
          <Text size="name" style={{ color }}>
            {words[name]}
          </Text>
          <View style={styles.price}>
            <Text size="heading">{price}</Text>
            <Picture name="gigs" size={18} />
          </View>
        </View>
        <Button
          icon={<Picture name="vip" size={20} />}
          label={words.buy}
          busy={busy}
          onPress={press}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 8 },
  words: { flex: 1 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
