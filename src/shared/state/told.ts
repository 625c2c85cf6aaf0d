import { useEffect, useEffectEvent } from 'react';
import type { Moment } from '../basics/freshness';
import { sharedValue } from '../basics/sharedValue';
import type { SharedValue } from '../basics/sharedValue';
import { perStay } from '../net/session';
import type { Read, Shape } from '../net/shapes';
import { record } from '../net/shapes';

/**
 * What the service tells in one answer for the whole app. Each feature reads its own part of it, by a
 * shape of its own.
 */

let start: unknown = {};
const parts: (() => void)[] = [];

/** What a stay begins with. */
export function tellStart(told: unknown): void {
  start = told;
  parts.forEach((begin) => begin());
}
perStay({ clear: () => tellStart({}) });

/** A part of that, which may change afterwards: `fromStart(record({ typeAD: number }))`. */
export function fromStart<Value>(shape: Shape<Value>): SharedValue<Value> {
  const read = () => shape(start) as Value;
  const part = sharedValue(read());
  parts.push(() => part.set(read()));
  return part;
}

interface News {
  told: unknown;
  /** Of what has happened since, it knows nothing. */
  askedAt: Moment;
  /** Asked for as a visit begins, or after a break: what has been missed is in it. */
  isFresh: boolean;
}

const news = perStay(sharedValue<News | null>(null));

/** What is new about the account and around it, twice a minute. */
export const tellNews = news.set;

/** The next time that there are any. */
export const nextNews = () =>
  new Promise<void>((resolve) => {
    const unwatch = news.watch(() => {
      unwatch();
      resolve();
    });
  });

type AnyFields = Record<string, Shape<unknown>>;

/**
 * A part of that. What an answer leaves out is null here, and has no effect: nobody has said that it is
 * over. What it says to be empty is empty.
 */
export const newsOf = <const Fields extends AnyFields>(fields: Fields) =>
  record(
    Object.fromEntries(
      Object.entries(fields).map(([name, field]) => [
        name,
        (value: unknown) => (value === undefined ? null : (field(value) ?? null)),
      ]),
    ) as { [Name in keyof Fields]: Shape<Read<Fields[Name]> | null> },
  );

/** Acts on a part of that, also where it has come before the component. */
export function useToldNews<Value>(
  shape: Shape<Value>,
  act: (part: Value, news: Omit<News, 'told'>) => void,
): void {
  const latest = news.useValue();
  const hear = useEffectEvent(({ told, ...news }: News) => {
    const part = shape(told);
    if (part !== undefined) act(part, news);
  });
  useEffect(() => {
    if (latest) hear(latest);
  }, [latest]);
}
