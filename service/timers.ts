export type Stop = () => void;

/** Timers that end together. What is asked for afterwards never runs. */
export class Timers {
  readonly #stops = new Set<Stop>();
  ended = false;

  after(milliseconds: number, act: () => void): Stop {
    const timer = setTimeout(() => {
      stop();
      safely(act);
    }, milliseconds);
    const stop = this.keep(() => clearTimeout(timer));
    return stop;
  }

  every(milliseconds: number, act: () => void): Stop {
    const timer = setInterval(() => safely(act), milliseconds);
    return this.keep(() => clearInterval(timer));
  }

  /** Timers of something that may end before. */
  part(): Timers {
    const part = new Timers();
    part.keep(this.keep(() => part.end()));
    return part;
  }

  end(): void {
    if (this.ended) return;
    this.ended = true;
    for (const stop of this.#stops) stop();
  }

  /** Ends with them, or when the result is called. */
  keep(end: Stop): Stop {
    const stop = () => {
      if (this.#stops.delete(stop)) end();
    };
    this.#stops.add(stop);
    if (this.ended) stop();
    return stop;
  }
}

/** A fault of one feature must not end the service for all. */
export function safely(act: () => void): void {
  try {
    act();
  } catch (error) {
    console.error(error);
  }
}
