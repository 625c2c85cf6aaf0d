/*
 * Answers the ranking requests of the games, both through ranksOf, with the daily quiz under a
 * fixed name.
 */
import type { Call, Feature } from '../feature';
import { ranksSince } from '../records/gameResults';
import { DAY } from '../time';

/** Who wins most: today, this month and ever. */
export const gameRanks: Feature = {
  members: {
    '/app/games/tovregameActions.php?action=getRanks': (call) =>
      ranksOf(call, call.fields.text('game')),
    '/app/games/quizzActions.php?type=getRanks': (call) => ranksOf(call, 'quizz_day'),
  },
};

/**
 * Day and month are spans reaching back from the moment of the call, not calendar ones.
 */
const ranksOf = (call: Call, game: string) => ({
  statusCode: 1,
  dataRanksDay: ranksSince(call, game, Date.now() - DAY),
  dataRanksMonth: ranksSince(call, game, Date.now() - 30 * DAY),
  dataRanksAll: ranksSince(call, game, 0),
});
