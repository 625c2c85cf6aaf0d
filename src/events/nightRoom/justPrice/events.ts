/*
 * Maps the service's event names to the short types that step switches on, each with the shape its
 * payload must have. The types for step are derived from these same shapes.
 */
import { heard } from '../../../shared/ask/heard';
import type { Read } from '../../../shared/net/shapes';
import { id, number, numberOr, record, textOrNull } from '../../../shared/net/shapes';
import { highest, turnTime } from './game';

const Pair = record({ idUser: id, idElseUser: id });
/**
 * Before any guess `lastUserPlayed` may be 0 or '0'; take() therefore also needs a `lastNumber`
 * other than 0.
 */
const Standing = record({
  timer: numberOr(turnTime),
  statusPage: number,
  lastNumber: number,
  lastUserPlayed: textOrNull,
  userTurn: id,
  tryNB: number,
  minNb: numberOr(1),
  maxNb: numberOr(highest),
  winnerID: textOrNull,
});

export type Standing = Read<typeof Standing>;

/**
 * Guesses are sent as text, but step compares with ===, so `number` must yield a number.
 */
export const hears = {
  zuzozodov_justprice_play: heard(
    'guessed',
    record({ idUser: id, idUser1: id, idUser2: id, number }),
  ),
  ZUZOZODOV_JUST_PRICE_NOTIFY_INACTIVE_USER: heard('inactive', record({ idUser: id })),
  ZUZOZODOV_JUST_PRICE_ASK_INFOS_CURRENT_PARTY: heard('asked', Pair),
  ZUZOZODOV_JUST_PRICE_SENDED_INFOS_CURRENT_PARTY: heard(
    'standing',
    record({ ...Pair.entries, infosParty: Standing }),
  ),
};

export type Heard = Read<(typeof hears)[keyof typeof hears]>;
