import { later } from '../../shared/open/later';
import { openBet } from './bet';

const BetLife = later(() => import('./BetLife'));

export default function Running() {
  return openBet.useValue() && <BetLife />;
}
