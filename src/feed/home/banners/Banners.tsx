import { StyleSheet, View } from 'react-native';
import { MoreBanners } from '../../../shared/open/Alongside';
import type { DataContent } from '../../../shared/state/records';
import { Content } from '../../../content/card/Content';
import { useShopRoom } from '../top/measures';
import { Contest } from './Contest';
import { LiveRooms } from './LiveRooms';
import { ShopDay } from './ShopDay';
import { Welcome } from './Welcome';

interface BannersProps {
  /** The welcome to the feed chosen for the member. */
  welcome?: boolean;
  /** They stand in the feed that Home opened with. */
  first: boolean;
  tip: DataContent | null;
}

/** What the day brings, at the top of each feed. */
export default function Banners({ welcome = false, first, tip }: BannersProps) {
  const hasShop = useShopRoom(welcome);
  return (
    <View style={styles.banners}>
      {welcome && <Welcome />}
      {hasShop && <ShopDay first={first} />}
      <MoreBanners />
      {tip?.typeContent === 'trick' && <Content item={tip} />}
      <Contest />
      <LiveRooms />
    </View>
  );
}

const styles = StyleSheet.create({ banners: { width: '100%' } });
