/**
 * How many lines a list shows of a text; undefined: all of them. One that is very long, or made of line
 * breaks, would push all others away. The rest is read on its own page, or once it is asked for.
 */
export const linesOf = (text: string): number | undefined =>
  text.length > 600 || text.split('\n', 13).length > 12 ? 12 : undefined;
