import { useState } from 'react';
import { deviceFacts } from '../../platform/device';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { currentStay } from '../../shared/net/session';
import { mustList, record } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { dispatch, useStore } from '../../shared/state/store';
import { chestKinds } from '../chestKinds';
import { gigsAmong, RewardShown, takeRewards } from './rewards';

/**
 * Chests that the service has taken from the member and not opened yet, by stay and number. The next
 * try only opens them.
 */
const taken = new Set<string>();

const Opened = record({ rewards: mustList(RewardShown) });

/** Opens a chest of one kind, in two steps: it is taken from those that the member holds, and opened. */
export function useChest(chest: number) {
  const key = `${currentStay()} ${chest}`;
  const { name } = chestKinds.find(({ number }) => number === chest) ?? chestKinds[0]!;
  const held = useStore((state) => state.profileUpdate.userChest[name]);
  const [isWaiting, setWaiting] = useState(() => taken.has(key));
  const [take, isTaking] = useRequest(() =>
    trade({
      path: '/app/economy/chestBuy.php',
      fields: { type: chest, action: 'openChestInventory' },
      onDone() {
        taken.add(key);
        setWaiting(true);
        dispatch({ type: 'DELETE_USER_CHEST', value: chest });
      },
    }),
  );
  const [reveal, isRevealing] = useRequest(() =>
    trade({
      path: '/app/economy/purchaseActions.php',
      fields: {
        platform: deviceFacts().platform,
        purchaseInfoProps: {
          openForFree: 1,
          type: `chest${chest}`,
          userToOffer: null,
          chestID: chest,
        },
        purchaseInfo: {},
      },
      shape: Opened,
      gain: ({ rewards }) => gigsAmong(rewards),
      onDone({ rewards }) {
        taken.delete(key);
        setWaiting(false);
        takeRewards(rewards);
        pushScreen('ModalPurchase', { chest, rewards });
      },
    }),
  );

  async function open() {
    if (!taken.has(key)) await take();
    if (taken.has(key)) await reveal();
  }
  return { held, canOpen: held > 0 || isWaiting, busy: isTaking || isRevealing, open };
}
