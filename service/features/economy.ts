import type { Feature } from '../feature';
import { soughtTrade } from '../trades';

/** What is bought, won and worn. */
export const economy: Feature = {
  members: {
    '/app/economy/gigsShow.php?tradeSought': soughtTrade,
  },
};
