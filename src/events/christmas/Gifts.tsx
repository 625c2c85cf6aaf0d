import { useEffect } from 'react';
import { useAppEvent } from '../../shared/ask/appSocket';
import { fetchCode } from '../../shared/open/fetchCode';
import { later } from '../../shared/open/later';
import { fallingGift, GiftNews } from './falling';

const code = () => import('./InTheAir');
const InTheAir = later(code);

/** At Christmas gifts fall over the feed: who touches one first has it. */
export default function Gifts() {
  const gift = fallingGift.useValue();
  useAppEvent('christmas_gift', GiftNews, (news) => {
    if (news.type === 'spawn') fallingGift.set({ ...news.gift, winner: null });
    else void fetchCode(code).then(({ tellCaught }) => tellCaught(news));
  });
  useEffect(() => () => fallingGift.set(null), []);
  return gift && <InTheAir key={gift.id} gift={gift} />;
}
