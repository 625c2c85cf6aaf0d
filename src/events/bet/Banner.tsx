import { later } from '../../shared/open/later';
import { openBet } from './bet';

const BetCard = later(() => import('./BetCard'));

export default function Banner() {
  return openBet.useValue() && <BetCard />;
}
