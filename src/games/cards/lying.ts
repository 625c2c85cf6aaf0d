import { changed, list, record, text } from '../../shared/net/shapes';

/** The cards on the table. Some write "12 deg": then no phone would turn them, nor lay them side by side. */
export const lying = list(
  record({ card: text, rotate: changed(text, (turn) => `${parseFloat(turn) || 0}deg`) }),
);
