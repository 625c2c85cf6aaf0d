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
