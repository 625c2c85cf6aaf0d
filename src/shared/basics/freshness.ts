/** Tells what came first, and nothing else: no time of day can stand in its place. */
export type Moment = number & { readonly isMoment: true };

let latest = 0;

export function thisMoment(): Moment {
  return (latest += 1) as Moment;
}

/** The ends of what one request changes. */
let underWay: (() => void)[] | null = null;

/** Shows what the member wants; the result is to be called once the service has answered. */
export function showChange(change?: () => void): () => void {
  const ends: (() => void)[] = [];
  underWay = ends;
  change?.();
  underWay = null;
  return () => ends.forEach((end) => end());
}

/** Whether what changes just now is shown before the service has answered; `end` is called once it has. */
export function whenAnswered(end: () => void): boolean {
  underWay?.push(end);
  return underWay !== null;
}

interface Known {
  /** When the changes began that the service hasn't answered yet. */
  open: readonly Moment[];
  last: Moment;
  /** What was asked for before is out of date. */
  since: Moment;
}

const unknown: Known = { open: [], last: 0 as Moment, since: 0 as Moment };

export interface Freshness {
  /**
   * A thing changes: until `end`, no answer knows whether it speaks of it before or after. The moment
   * of its beginning is the change's name.
   */
  begin: (thing?: string) => Moment;
  /** The service has answered it. True when none has begun since: its answer is how things stand. */
  end: (change: Moment, thing?: string) => boolean;
  /** Has changed: until the request is answered that shows it, or, without one, once and for all. */
  touch: (thing?: string) => void;
  /**
   * Whether an answer counts that was asked for then: no change was on its way, or has come since,
   * and no newer answer. The answer to a change goes by its name, before its `end`.
   */
  takes: (askedAt: Moment, thing?: string) => boolean;
  clear: () => void;
}

/**
 * The one rule for answers that are out of date when they arrive. It watches over one thing, or over
 * many by their names.
 */
export function freshness(): Freshness {
  const things = new Map<string, Known>();
  const knownOf = (thing: string) => things.get(thing) ?? unknown;

  function begin(thing = ''): Moment {
    const change = thisMoment();
    const { open, since } = knownOf(thing);
    things.set(thing, { open: [...open, change], last: change, since });
    return change;
  }

  function end(change: Moment, thing = ''): boolean {
    const { open, last } = knownOf(thing);
    things.set(thing, {
      open: open.filter((other) => other !== change),
      last,
      since: thisMoment(),
    });
    return change === last;
  }

  return {
    begin,
    end,
    touch(thing) {
      const change = begin(thing);
      if (!whenAnswered(() => end(change, thing))) end(change, thing);
    },
    takes(askedAt, thing = '') {
      const known = knownOf(thing);
      if (askedAt < known.since || known.open.some((change) => change !== askedAt)) return false;
      things.set(thing, { ...known, since: askedAt });
      return true;
    },
    clear: () => things.clear(),
  };
}
