import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { grantGrade } from '../records/grades';
import { hasBonusOfToday, streakOf } from '../records/streaks';
import { today } from '../time';
import { contentColors } from '../world/catalogues';

function dayOf(call: Call): number {
  const { days, last } = streakOf(call);
  if (last === today()) return days;
  return last === today() - 1 ? (days % 7) + 1 : 1;
}

/** In Doro, for each day but the seventh. */
const bonuses = {
  none: [2, 5, 7, 9, 11, 20],
  premium: [5, 10, 12, 14, 16, 40],
  detective: [10, 15, 20, 25, 30, 60],
  vip: [15, 20, 25, 30, 35, 80],
};

/** Content colours, by rarity. */
const colors = { none: 9, premium: 22, detective: 31, vip: 31 };

const AD_REWARD = 10;
const ADS_A_DAY = 6;

/** What members get for coming back, and for watching an ad. */
export const bonus: Feature = {
  members: {
    '/app/economy/gigsShow.php?getGigsInfoBonus': (call) => ({
      statusCode: 1,
      bonusDay: dayOf(call),
      bonusGot: Number(hasBonusOfToday(call)),
      bonusWeekAlreadyGot: streakOf(call).hadWeek,
    }),

    '/app/economy/gigsActions.php?action=getBonusDaily'(call) {
      const { member, world } = call;
      if (hasBonusOfToday(call)) {
        return refuse(3, 'Tu as déjà reçu ton bonus du jour', 'You have had today’s bonus');
      }
      const streak = streakOf(call);
      const day = dayOf(call);
      Object.assign(streak, { days: day, last: today() });
      const column = member.grade ?? 'none';
      const gigsNB = bonuses[column][day - 1] ?? 0;
      if (gigsNB) {
        member.gigs += gigsNB;
        return { statusCode: 1, gigsNB };
      }
      if (streak.hadWeek) {
        const id = colors[column];
        member.colors.set(id, (member.colors.get(id) ?? 0) + 1);
        return { statusCode: 1, gigsNB: 0, colorInfo: { id, value: contentColors[id] } };
      }
      streak.hadWeek = true;
      grantGrade(world, member, member.grade ?? 'premium', member.grade ? 7 : 3, 'Bonus quotidien');
      return {
        statusCode: 1,
        gigsNB: 0,
        addedPremium: Number(member.grade === 'premium'),
        addedDetective: Number(member.grade === 'detective'),
        addedVIP: Number(member.grade === 'vip'),
      };
    },

    '/app/economy/gigsActions.php?action=checkAds': (call) =>
      seenToday(call) < ADS_A_DAY ? undefined : enough(),

    '/app/economy/gigsActions.php?action=seeAdsConfirm'(call) {
      const seen = seenToday(call);
      if (seen >= ADS_A_DAY) return enough();
      streakOf(call).ads = { day: today(), seen: seen + 1 };
      call.member.gigs += AD_REWARD;
      return undefined;
    },
  },
};

function seenToday(call: Call): number {
  const { ads } = streakOf(call);
  return ads.day === today() ? ads.seen : 0;
}

const enough = () =>
  refuse(
    3,
    'Tu as vu toutes les pubs du jour, reviens demain',
    'No more ads today, come back tomorrow',
  );
