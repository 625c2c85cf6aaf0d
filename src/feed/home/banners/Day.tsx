import { hasBanner, MoreBanners } from '../../../shared/open/Alongside';
import { ShopDay } from './ShopDay';
import { Welcome } from './Welcome';

interface DayProps {
  /** The welcome to the feed chosen for the member. */
  welcome: boolean;
  /** There is room for the shop's offers. */
  shop: boolean;
  /** They stand in the feed that Home opened with. */
  first: boolean;
}

/** What the day brings, at the top of each feed. */
export default function Day({ welcome, shop, first }: DayProps) {
  const isCrowded = hasBanner.useValue();
  return (
    <>
      {welcome && <Welcome />}
      {shop && <ShopDay first={first} small={isCrowded} />}
      <MoreBanners />
    </>
  );
}
