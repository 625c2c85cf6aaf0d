import { deviceFacts } from '../../platform/device';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { list, record } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { dispatch, useStore } from '../../shared/state/store';
import { chestKinds } from '../chestKinds';
import { shopOutdated } from '../shop/records';
import { begun, heldIn } from './held';
import { gigsAmong, RewardShown, takeContents } from './rewards';

const Opened = record({ rewards: list(RewardShown) });

/** Opens a chest of one kind, in two steps: it is chosen from those that the member holds, and opened. */
export function useChest(chest: number) {
  const kind = chestKinds.find(({ number }) => number === chest) ?? chestKinds[0]!;
  const held = useStore((state) => heldIn(state, kind));
  /** They may have opened it on another device. */
  function lose() {
    begun.delete(chest);
    shopOutdated.send();
  }
  const begin = () => void begun.add(chest);
  const [take, isTaking] = useRequest(() =>
    trade({
      path: '/app/economy/chestBuy.php',
      fields: { type: chest, action: 'openChestInventory' },
      onDone: begin,
      onRefused: lose,
      onFailed: begin,
    }),
  );
  const [reveal, isRevealing] = useRequest((isFormer: boolean) =>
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
        begun.delete(chest);
        dispatch({ type: 'DELETE_USER_CHEST', value: chest });
        takeContents(rewards);
        shopOutdated.send();
        pushScreen('ModalPurchase', { chest, rewards });
      },
      // What has just been chosen may still be opened with the next try.
      onRefused() {
        if (isFormer) begun.delete(chest);
        shopOutdated.send();
        return isFormer;
      },
      onFailed: () => shopOutdated.send(),
    }),
  );

  async function open() {
    if (begun.has(chest)) {
      const reply = await reveal(true);
      // It was open already, or had never been chosen: the next one is.
      if (reply?.outcome !== 'refused') return;
    }
    const taken = await take();
    if (taken?.outcome === 'done') await reveal(false);
  }
  return { held, busy: isTaking || isRevealing, open };
}
