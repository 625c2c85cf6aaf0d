/**
 * Many who want the same answer ask for it together: the first at once, all who come until `pause`
 * milliseconds after that answer with the next question.
 */
export function gathered<Answer>(ask: () => Promise<Answer>, pause: number): () => Promise<Answer> {
  let next: Promise<Answer> | undefined;
  let free: Promise<unknown> = Promise.resolve();
  return () => {
    if (next) return next;
    next = free.then(() => {
      next = undefined;
      return ask();
    });
    free = next.then(() => new Promise((resolve) => setTimeout(resolve, pause)));
    return next;
  };
}

/**
 * Asks one thing after the other, with a pause between, however many come at once: while `most` wait,
 * further ones aren't asked about at all.
 */
export function oneByOne<Asked, Answer>(
  ask: (asked: Asked) => Promise<Answer>,
  { pause, most }: { pause: number; most: number },
): (asked: Asked) => Promise<Answer | undefined> {
  let waiting = 0;
  let free: Promise<unknown> = Promise.resolve();
  return async (asked) => {
    if (waiting === most) return undefined;
    waiting += 1;
    const next = free.then(() => ask(asked));
    free = next.then(() => new Promise((resolve) => setTimeout(resolve, pause)));
    const answer = await next;
    waiting -= 1;
    return answer;
  };
}
