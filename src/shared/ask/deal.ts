import { randomId } from '../../platform/random';
import type { AnyForm, Reply } from '../net/requests';
import { askPatiently, postRequest } from '../net/requests';
import { perStay } from '../net/session';
import type { Shape } from '../net/shapes';
import { numberOrNull, record, there } from '../net/shapes';
import { holdPrice } from '../state/balance';

export interface Deal<Data> extends Pick<
  AnyForm<Data>,
  'path' | 'fields' | 'files' | 'shape' | 'bare'
> {
  /** What the member has seen that they pay, in Doro; 0: that it is free. */
  price?: number;
  /** What they get, in Doro. */
  gain?: number | ((data: Data) => number);
}

/** Asks the member when the price has changed. */
export type Agrees = (price: number) => Promise<boolean>;

interface Open {
  /** The service does once what goes by one key, and remembers what it has answered. */
  key: string;
  running?: Promise<Reply<unknown>>;
}

/** What is being traded, and what nobody knows the end of: that goes by the same key again. */
const open = perStay(new Map<string, Open>());

/** How many milliseconds an answer may take before it is looked for. */
const timeout = 12_000;

/** Sends a trade; `joined` when the same one was running already, and this is its answer. */
export function strike<Data>(
  deal: Deal<Data>,
  agrees: Agrees,
  signal?: AbortSignal,
): { joined: boolean; answer: Promise<Reply<Data>> } {
  const name = JSON.stringify([deal.path, deal.fields]);
  const known = open.get(name) ?? { key: randomId() };
  open.set(name, known);
  const joined = known.running !== undefined;
  known.running ??= settle(deal, known.key, agrees, signal).then((reply) => {
    delete known.running;
    if (reply.outcome !== 'failed' || !reply.unsure) open.delete(name);
    return reply;
  });
  return { joined, answer: known.running as Promise<Reply<Data>> };
}

async function settle<Data>(
  deal: Deal<Data>,
  key: string,
  agrees: Agrees,
  signal?: AbortSignal,
): Promise<Reply<Data>> {
  const { price = 0, gain = 0 } = deal;
  const end = holdPrice(price);
  const reply = await send(deal, key, signal);
  if (reply.outcome === 'done') {
    const { data, userGigs } = reply.data;
    end(price - (typeof gain === 'function' ? gain(data) : gain), userGigs);
    return { outcome: 'done', data };
  }
  const refusal = reply.outcome === 'refused' ? Refusal(reply.body) : undefined;
  end(0, refusal?.userGigs ?? null);
  if (!refusal?.newPrice || !(await agrees(refusal.newPrice))) return reply;
  return settle({ ...deal, price: refusal.newPrice }, key, agrees, signal);
}

const Refusal = record({ newPrice: numberOrNull, userGigs: numberOrNull });

/** Sends it, and asks what has become of it when no answer comes: then it can't happen later, either. */
async function send<Data>(
  { path, fields, files, shape, bare, price: agreedPrice }: Deal<Data>,
  key: string,
  signal?: AbortSignal,
): Promise<Reply<{ data: Data; userGigs: number | null }>> {
  const answer = withBalance(shape);
  const reply = await postRequest({
    path,
    fields: { ...fields, tradeKey: key, agreedPrice },
    files,
    shape: answer,
    bare,
    timeout,
    signal,
  });
  if (reply.outcome !== 'failed') return reply;
  const found = await askPatiently(
    {
      path: '/app/economy/gigsShow.php',
      fields: { tradeSought: key },
      shape: record({ tradeAnswer: there((value) => (value === null ? null : answer(value))) }),
      timeout: 8000,
    },
    signal?.aborted,
  );
  if (found?.tradeAnswer) return { outcome: 'done', data: found.tradeAnswer };
  return { outcome: 'failed', unsure: !found };
}

function withBalance<Data>(shape?: Shape<Data>): Shape<{ data: Data; userGigs: number | null }> {
  return (value) => {
    const data = shape ? shape(value) : (value as Data);
    return data === undefined ? undefined : { data, userGigs: Refusal(value)?.userGigs ?? null };
  };
}
