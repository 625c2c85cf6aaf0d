import type { Reply } from '../net/requests';
import { postRequest } from '../net/requests';
import { perStay } from '../net/session';
import type { Request } from './useRequest';

/** So long a change may keep the next one waiting. */
const timeout = 15_000;

/** The latest change of each thing that the service hasn't answered yet. */
const latest = perStay(new Map<string, Promise<Reply>>());

/**
 * For what is changed back and forth: however slow the first change is, it reaches the service before
 * the next one, so that both end as the member sees it.
 */
export function inTurn<Data>(thing: string, request: Request<Data>): Request<Data> {
  return {
    ...request,
    post(signal) {
      const before = latest.get(thing);
      const send = () => postRequest({ timeout, ...request, signal });
      const own = before ? before.then(send) : send();
      latest.set(thing, own);
      void own.then(() => latest.get(thing) === own && latest.delete(thing));
      return own;
    },
  };
}
