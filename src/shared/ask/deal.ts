import { randomId } from '../../platform/random';
import type { AnyForm, Arrival, Reply } from '../net/requests';
import { askPatiently, postAgain, postForm, postRequest } from '../net/requests';
import { perStay } from '../net/session';
import type { Shape } from '../net/shapes';
import { numberOrNull, record } from '../net/shapes';
import { holdPrice, toldBalance } from '../state/balance';
import { newsMissed } from '../state/signals';

export interface Deal<Data> extends Pick<
  AnyForm<Data>,
  'path' | 'fields' | 'files' | 'shape' | 'bare' | 'unread'
> {
  /** What the member has seen that they pay, in Doro; 0: that it is free. */
  price?: number;
  /** What they get, in Doro. */
  gain?: number | ((data: Data) => number);
  /** Where it shows: for services that keep no keys. */
  arrival?: Arrival<Data>;
}

/** Asks the member when the price has changed. */
export type Agrees = (price: number) => Promise<boolean>;

interface Open {
  /** The service does once what goes by one key, and remembers what it has answered. */
  key: string;
  running?: Promise<Reply<unknown>>;
  /** It has been sent, and nobody could tell what has become of it. */
  isUnsure?: boolean;
}

/** What is being traded, and what nobody knows the end of: that goes by the same key again. */
const open = perStay(new Map<string, Open>());

/** How many milliseconds an answer may take before it is looked for, and how many each look. */
const timeout = 12_000;
const lookTimeout = 8000;
/** Milliseconds in which a second tap belongs to the first. */
const doubleTap = 300;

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
  const began = performance.now();
  known.running ??= settle(deal, known, agrees, signal).then(async (reply) => {
    // To a service that keeps no keys the second of two quick taps would be another trade.
    const isKeyless = reply.outcome === 'failed' && reply.isAnswered;
    const rest = began + doubleTap - performance.now();
    if (isKeyless) await new Promise((resolve) => setTimeout(resolve, rest));
    delete known.running;
    known.isUnsure = isUnsure(reply);
    if (!known.isUnsure) open.delete(name);
    return reply;
  });
  return { joined, answer: known.running as Promise<Reply<Data>> };
}

async function settle<Data>(
  deal: Deal<Data>,
  known: Open,
  agrees: Agrees,
  signal?: AbortSignal,
): Promise<Reply<Data>> {
  const { price = 0, gain = 0 } = deal;
  const end = holdPrice(price);
  const { reply, left } = await send(deal, known, signal);
  const isDone = reply.outcome === 'done';
  end(isDone ? price - (typeof gain === 'function' ? gain(reply.data) : gain) : 0, left);
  if (left === null && isUnsure(reply)) askLater();
  const newPrice = reply.outcome === 'refused' ? NewPrice(reply.body)?.newPrice : null;
  if (!newPrice || !(await agrees(newPrice))) return reply;
  return settle({ ...deal, price: newPrice }, known, agrees, signal);
}

const NewPrice = record({ newPrice: numberOrNull });
const Left = record({ userGigs: numberOrNull });

interface Sent<Data> {
  reply: Reply<Data>;
  /** How many Doro the member has now, where the service tells. */
  left: number | null;
}

const isUnsure = (reply: Reply) => reply.outcome === 'failed' && reply.unsure === true;

/** Sends it, unless an earlier attempt turns out to have arrived. */
async function send<Data>(
  deal: Deal<Data>,
  known: Open,
  signal?: AbortSignal,
): Promise<Sent<Data>> {
  const { price: agreedPrice, gain: _, arrival, shape, ...form } = deal;
  if (known.isUnsure && arrival) {
    const before = await find(deal, known.key, signal);
    const { reply } = before;
    if (reply.outcome === 'done') return before;
    // What the service can't tell of is sent, like anything new.
    if (!isUnsure(reply)) known.key = randomId();
    else if (reply.outcome === 'failed' && !reply.isAnswered) return before;
  }
  const answer = withLeft(shape);
  const reply = await postRequest({
    ...form,
    fields: { ...form.fields, tradeKey: known.key, agreedPrice },
    shape: answer,
    timeout,
    signal,
  });
  if (reply.outcome === 'done') return reply.data;
  if (reply.outcome === 'refused') return { reply, left: leftIn(reply.body) };
  return find(deal, known.key, signal);
}

const balance = '/app/economy/gigsShow.php';

/** What the member has is shown as the service tells it: for what may have changed it without a word. */
export const askBalance = () =>
  postForm({ path: balance, shape: record({ userGigs: toldBalance }), bare: true });

/** Asks what has become of it when no answer comes: by its key, then it can't happen later, either; or where it shows. */
async function find<Data>(
  { shape, arrival }: Deal<Data>,
  key: string,
  signal?: AbortSignal,
): Promise<Sent<Data>> {
  const look = {
    path: balance,
    fields: { tradeSought: key },
    shape: tradeSought(withLeft(shape)),
    bare: true,
    timeout: lookTimeout,
  };
  const unknown = { outcome: 'failed', unsure: true } as const;
  const told = await askPatiently(look, signal?.aborted);
  const { reply, left } = told ?? { reply: unknown, left: null };
  if (!arrival || !isUnsure(reply)) return { reply, left };
  // Where nobody has answered for so long already, one more look is enough.
  const isHurried = signal?.aborted || !told;
  const shown = await postAgain(
    { timeout: lookTimeout, ...arrival.look },
    isHurried ? [0] : undefined,
  );
  if (shown.outcome === 'done') {
    const { data } = shown;
    return { reply: data === null ? { outcome: 'failed' } : { outcome: 'done', data }, left };
  }
  const isAnswered = shown.outcome === 'refused' || shown.isAnswered;
  return { reply: { ...unknown, ...(isAnswered && { isAnswered }) }, left };
}

let stopWaiting = () => {};
/** What the member has left is asked for once the line is back: once for all that nobody could tell of. */
function askLater(): void {
  stopWaiting();
  stopWaiting = newsMissed.hear(() => {
    stopWaiting();
    void askBalance();
  });
}

const leftIn = (value: unknown) => Left(value)?.userGigs ?? null;

function withLeft<Data>(shape?: Shape<Data>): Shape<Sent<Data>> {
  return (value) => {
    const data = shape ? shape(value) : (value as Data);
    return data === undefined
      ? undefined
      : { reply: { outcome: 'done', data }, left: leftIn(value) };
  };
}

/** A service that keeps no keys tells the balance alone: what has become of the trade, nobody knows. */
function tradeSought<Data>(answer: Shape<Sent<Data>>): Shape<Sent<Data>> {
  return (value) => {
    const { tradeAnswer } = (value ?? {}) as { tradeAnswer?: unknown };
    if (tradeAnswer) return answer(tradeAnswer);
    const unknown = tradeAnswer === undefined && { unsure: true, isAnswered: true as const };
    return { reply: { outcome: 'failed', ...unknown }, left: leftIn(value) };
  };
}
