import type { LiveEvent } from './feature';

/** What most real-time events need: to be passed on. One of these per event is often enough. */

/** As it came, to all others. */
export function relay({ event, payload, broadcast }: LiveEvent): void {
  broadcast(event, payload);
}

/** What the app put into {data}, to all others. */
export function relayData({ event, payload, broadcast }: LiveEvent): void {
  broadcast(event, dataOf(payload));
}

/** {id, data} or {id, status}: to all others, under the name `id`, which must begin or end as given. */
export function relayNamed(rule: RegExp): (event: LiveEvent) => void {
  return ({ payload, broadcast }) => {
    const { id, data, status } = recordOf(payload);
    if (typeof id === 'string' && rule.test(id)) broadcast(id, data ?? status);
  };
}

export const dataOf = (payload: unknown) => recordOf(payload).data;

export function recordOf(payload: unknown): Record<string, unknown> {
  return typeof payload === 'object' && payload !== null
    ? (payload as Record<string, unknown>)
    : {};
}
