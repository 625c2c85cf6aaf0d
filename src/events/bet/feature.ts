import { bottomSheet, feature } from '../../shared/open/feature';
import type { Bet } from './bet';

declare global {
  interface Sheets {
    /** A stake on one side: 1 heads, 2 tails. */
    modalRezizido: { choosedBet: 1 | 2; rezizidoInfos: Bet };
  }
}

export default feature({
  behind: [() => import('./Running')],
  banners: [() => import('./Banner')],
  sheets: { modalRezizido: bottomSheet(() => import('./StakeOnSide')) },
});
