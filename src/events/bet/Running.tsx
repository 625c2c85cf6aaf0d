import { useEffect } from 'react';
import { hasBanner } from '../../shared/open/Alongside';
import { later } from '../../shared/open/later';
import { useToldNews } from '../../shared/state/told';
import { BetNews, followBet, openBet } from './bet';

const BetLife = later(() => import('./BetLife'));

export default function Running() {
  useToldNews(BetNews, followBet);
  const isOn = openBet.useValue() !== null;
  useEffect(() => hasBanner.set(isOn), [isOn]);
  return isOn && <BetLife />;
}
