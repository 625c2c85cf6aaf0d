import { sharedValue } from '../../../shared/basics/sharedValue';
import { perStay } from '../../../shared/net/session';
import type { Read } from '../../../shared/net/shapes';
import { list, number, orNull, record, text } from '../../../shared/net/shapes';

const Offer = record({
  contentColors: list(record({ val: text })),
  outlineColor: record({ id: number }),
  badge: record({ icon: text }),
  hat: record({ icon: text }),
});

/** What the shop offers today alone; undefined until the service has said whether there is any. */
export const offerOfDay = perStay(sharedValue<Read<typeof Offer> | null | undefined>(undefined));

export const ToldOffer = record({ dataShopDay: orNull(Offer) });

/** As it was shown last: who has closed it has seen it, however often it is sent. */
let lastShown = '';

export function followOffer({ dataShopDay: offer }: Read<typeof ToldOffer>): void {
  const shown = JSON.stringify(offer);
  if (offerOfDay.get() !== undefined && (!offer || shown === lastShown)) return;
  lastShown = shown;
  offerOfDay.set(offer);
}
