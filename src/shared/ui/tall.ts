/**
 * How many lines a list shows of a text; undefined: all of them. One that is very long, or made of line
 * breaks, would push all others away. The rest is read on its own page, or once it is asked for.
 * `letters` stand in a line.
 */
export const linesOf = (text: string, most = 12, letters = 50): number | undefined =>
  text.length > most * letters || text.split('\n', most + 1).length > most ? most : undefined;
