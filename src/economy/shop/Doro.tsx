import { useRef } from 'react';
import { View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useSignal } from '../../shared/basics/signal';
import { useNewDay } from '../../shared/basics/useNewDay';
import { useDeviceId } from '../../shared/basics/useDeviceId';
import type { ScreenProps } from '../../shared/open/names';
import { openSheet } from '../../shared/open/openSheet';
import { useHeader } from '../../shared/stack/useHeader';
import { isNewToShop } from '../../shared/state/balance';
import { dispatch } from '../../shared/state/store';
import { Failed } from '../../shared/ui/Failed';
import { achieved } from '../achievements';
import { Festive } from '../Festive';
import { Achieved } from './Achieved';
import { Chests } from './Chests';
import { Colors } from './Colors';
import { Packs } from './Packs';
import { Purse } from './Purse';
import { Shop as ShopShape, shopOutdated } from './records';
import { ShopShapes } from './ShopShapes';
import { Wares } from './Wares';

/** What the member has to spend, and what there is to buy today. */
export default function Doro({ route, navigation }: ScreenProps<'Doro'>) {
  const { goToEmojiPacks, launchBet, goToBuy } = route.params ?? {};
  const { bottom } = useSafeAreaInsets();
  const deviceID = useDeviceId();
  const page = useRef<ScrollView>(null);
  const hasArrived = useRef(false);
  const hasScrolled = useRef(false);
  const shop = useLoaded({
    path: '/app/economy/gigsShow.php',
    fields: { deviceID },
    of: deviceID,
    shape: ShopShape,
    bare: true,
    onLoaded(loaded) {
      const { userChest } = loaded;
      if (userChest) dispatch({ type: 'SET_USER_CHEST', value: userChest });
      if (!hasArrived.current) arrive();
      hasArrived.current = true;
    },
  });
  useSignal(shopOutdated, shop.refresh);
  useNewDay(shop.renew);

  /**
   * Where the member was going, if they haven't gone elsewhere meanwhile; once, since a reload must not
   * take them there again.
   */
  function arrive() {
    if (!navigation.isFocused()) return;
    if (isNewToShop.get() && !launchBet) openSheet('modalWelcomeGigs');
    isNewToShop.clear();
    if (goToBuy) navigation.navigate('GigsBuy', {});
    if (launchBet) navigation.navigate('GigsBet');
  }

  /** Once, too: a later change above would take the member back there. */
  function showPacks(y: number) {
    if (goToEmojiPacks && !hasScrolled.current) page.current?.scrollTo({ y, animated: false });
    hasScrolled.current = true;
  }

  const { data } = shop;
  useHeader({ right: data && <Achieved count={achieved(data.userSuccess).length} /> });

  return (
    <Festive>
      {data ? (
        <ScrollView ref={page} contentContainerStyle={{ paddingBottom: bottom + 24 }}>
          <Purse mayBid={data.userBid} />
          <Colors shop={data} />
          <Wares shop={data} />
          <View onLayout={({ nativeEvent }) => showPacks(nativeEvent.layout.y)}>
            <Packs
              owned={data.userPackOpinionEmojis}
              onBought={(pack) =>
                shop.change((now) => ({
                  ...now,
                  userPackOpinionEmojis: [...now.userPackOpinionEmojis, String(pack)],
                }))
              }
            />
          </View>
          <Chests />
        </ScrollView>
      ) : shop.status === 'failed' ? (
        <Failed error={shop.error} onRetry={shop.refresh} />
      ) : (
        <ShopShapes />
      )}
    </Festive>
  );
}
