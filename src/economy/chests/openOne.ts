import { deviceFacts } from '../../platform/device';
import { randomId } from '../../platform/random';
import type { Deal } from '../../shared/ask/deal';
import { isGivenUp, strike } from '../../shared/ask/deal';
import type { Reply } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { list, record } from '../../shared/net/shapes';
import { begunBy, setBegun } from './held';
import { gigsAmong, RewardShown } from './rewards';

const Opened = record({ rewards: list(RewardShown) });
type Opened = Read<typeof Opened>;

/**
 * Opens a chest in two steps: it is chosen from those that are held, and opened. Where the answer to the first one
 * is missing or leaves open whether it was done, the second one tells.
 */
export async function openOne(chest: number, held: number): Promise<Reply<Opened>> {
  const begun = begunBy(chest);
  if (begun) {
    const former = await reveal(chest, begun);
    // It was open already, or had never been chosen: the next one is.
    if (former.outcome !== 'refused') return former;
  }
  const key = randomId();
  setBegun(chest, key);
  const fields = { type: chest, action: 'openChestInventory' };
  const chosen = await send({ path: '/app/economy/chestBuy.php', fields, key: `${key} chosen` });
  if (chosen.outcome === 'done') {
    const opened = await reveal(chest, key);
    // The browser may have chosen two.
    if (opened.outcome === 'done' && chosen.isRepeated && held > 1) setBegun(chest, randomId());
    return opened;
  }
  const isOpen = chosen.outcome === 'failed' ? chosen.isAnswered : chosen.isRepeated;
  const opened = isOpen && (await reveal(chest, key));
  if (opened && opened.outcome === 'done') return opened;
  if (chosen.outcome === 'refused') setBegun(chest);
  return chosen;
}

async function reveal(chest: number, key: string): Promise<Reply<Opened>> {
  const reply = await send({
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
    // Earlier versions of the app have left the same mark in place of each key.
    key: `${key} ${chest}`,
  });
  if (reply.outcome === 'done') setBegun(chest);
  if (isGivenUp(reply)) setBegun(chest, randomId());
  return reply;
}

/** Both are free: there is no price to agree on. */
const send = <Data>(deal: Deal<Data>) => strike(deal, () => Promise.resolve(false)).answer;
