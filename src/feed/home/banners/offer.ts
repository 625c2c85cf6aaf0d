import { sharedValue } from '../../../shared/basics/sharedValue';
import { perStay } from '../../../shared/net/session';
import type { Read } from '../../../shared/net/shapes';
import { DailyShop } from '../../../shared/state/home';
import { newsOf } from '../../../shared/state/told';

/** What the shop offers today alone; undefined until the service has said whether there is any. */
export const offerOfDay = perStay(sharedValue<DailyShop | null | undefined>(undefined));

export const ToldOffer = newsOf({ dataShopDay: DailyShop });

/** As it was shown last: who has closed it has seen it, however often it is sent. */
let lastShown = '';

export function followOffer({ dataShopDay: offer }: Read<typeof ToldOffer>): void {
  const shown = JSON.stringify(offer);
  if (offerOfDay.get() !== undefined && (!offer || shown === lastShown)) return;
  lastShown = shown;
  offerOfDay.set(offer);
}
