import { later } from '../../shared/open/later';
import { useToldNews } from '../../shared/state/told';
import { BetNews, followBet, openBet } from './bet';

const BetLife = later(() => import('./BetLife'));

export default function Running() {
  useToldNews(BetNews, followBet);
  return openBet.useValue() && <BetLife />;
}
