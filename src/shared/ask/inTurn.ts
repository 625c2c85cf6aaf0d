import { postRequest } from '../net/requests';
import { duringStay, perStay } from '../net/session';
import type { Request } from './useRequest';

/** So long a change may keep the next one waiting. */
const timeout = 15_000;

/** The latest change of each thing that the service hasn't answered yet. */
const latest = perStay(new Map<string, Promise<unknown>>());

/** What takes back the changes that have failed while a later one was on its way, the latest first. */
const failed = perStay(new Map<string, (() => void)[]>());

/** Sends a change once the one before it has been answered. `isLong`: it may be waited for longer. */
export function afterFormer<Outcome>(
  thing: string,
  send: () => Promise<Outcome>,
  isLong = true,
): Promise<Outcome> {
  const before = latest.get(thing);
  const own = before ? before.then(send) : send();
  // What is waited for longer lets the next one pass; after a sign-out it would go in another member's name.
  const late = duringStay(new Promise((resolve) => setTimeout(resolve, timeout)));
  const turn = isLong ? Promise.race([own, late]) : own;
  latest.set(thing, turn);
  void own.then(() => latest.get(thing) === turn && latest.delete(thing));
  return own;
}

/**
 * For what is changed back and forth: however slow the first change is, it reaches the service before
 * the next one, so that both end as the member sees it.
 */
export function inTurn<Data>(thing: string, request: Request<Data>): Request<Data> {
  return {
    ...request,
    post: (signal) =>
      afterFormer(
        thing,
        () => postRequest({ timeout, ...request, signal }),
        (request.timeout ?? 0) > timeout,
      ),
    undo() {
      const undos = [() => request.undo?.(), ...(failed.get(thing) ?? [])];
      failed.delete(thing);
      // What was pressed since has its own answer to come.
      if (latest.has(thing)) failed.set(thing, undos);
      else undos.forEach((undo) => undo());
    },
    onDone(data) {
      failed.delete(thing);
      request.onDone?.(data);
    },
  };
}
