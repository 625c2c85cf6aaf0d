/*
 * Shows members their grade, saves the settings that come with it, and handles two exchanges: live
 * room points for Doro, and Doro for a week of premium. The settings live in one record per member
 * from gradeSettings, apart from the profile colour, which belongs to the showcase. An expired
 * grade is ended when this page is loaded, so loading can change the member as well as report on
 * them. The exchanges run all their checks before anything is taken.
 */
import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { boostsOf } from '../records/boosts';
import { endGrade, gradeSettings, grantGrade } from '../records/grades';
import { showcaseOf } from '../records/showcase';
import { DAY } from '../time';
import { pay } from '../trades';
import { profileColors } from '../world/catalogues';
import { perWorld } from '../world/perWorld';
import type { Grade } from '../world/types';

const WEEK_PRICE = 2000;

/** When members last took a week for Doro. */
const weeks = perWorld(() => new Map<number, number>());

/** The three grades, and what their holders set. */
export const grades: Feature = {
  members: {
    '/app/economy/gradeLoad.php'(call) {
      const { member, world } = call;
      const settings = gradeSettings(world, member);
      if (member.grade && settings.until < Date.now()) endGrade(world, member);
      // Read only now, because endGrade above may just have changed it.
      const { grade } = member;
      // Only the grade now held gets a date; the other two get an empty text.
      const until = (held: Grade) => (grade === held ? dateOf(settings.until, call) : '');
      // A won colour is told once: it is read before the next line clears it, so a second load
      // answers null.
      const colorWonVIP = grade === 'vip' ? settings.wonColor : null;
      settings.wonColor = null;
      const isBadgeVisible = Number(!settings.isBadgeHidden);
      return {
        statusCode: 1,
        isPremiumUser: Number(grade === 'premium'),
        isDetectiveUser: Number(grade === 'detective'),
        isVIPUser: Number(grade === 'vip'),
        expirePremium: until('premium'),
        expireDetective: until('detective'),
        expireVIP: until('vip'),
        profileColor: showcaseOf(member, call).color,
        isGhostEnabled: Number(settings.isGhost),
        isBadgePremiumVisible: isBadgeVisible,
        isBadgeDetectiveVisible: isBadgeVisible,
        isBadgeVIPVisible: isBadgeVisible,
        isNotifiedProfileVisit: Number(settings.isToldOfVisits),
        colorWonVIP,
      };
    },

    '/app/economy/gradeLoad.php?getTovreboost': (call) => ({
      statusCode: 1,
      tovreBoostNb: boostsOf(call),
    }),

    /** Each carries one setting, named by its field. */
    '/app/economy/premiumLoad.php'(call) {
      const { fields, member, world } = call;
      if (!member.grade) return { statusCode: 0 };
      const settings = gradeSettings(world, member);
      // A setting to be switched off still counts as sent, because '0' is not an empty text.
      const sent = (name: string) => fields.text(name) !== '';
      if (sent('setProfileColor')) {
        const color = fields.number('setProfileColor');
        // 0 is accepted without being in the catalogue; any other number has to be a key of it.
        if (color !== 0 && !(color in profileColors)) return { statusCode: 0 };
        showcaseOf(member, call).color = color;
      } else if (sent('setGhostOption')) settings.isGhost = fields.flag('setGhostOption');
      else if (sent('setNotifReceiveProfilVisit'))
        settings.isToldOfVisits = fields.flag('setNotifReceiveProfilVisit');
      else {
        const names = { premium: 'Premium', detective: 'Detective', vip: 'VIP' };
        // The field name follows the grade held: a detective must send
        // setDetectiveBadgeVisibility, and the name of another grade is turned down.
        const name = `set${names[member.grade]}BadgeVisibility`;
        if (!sent(name)) return { statusCode: 0 };
        settings.isBadgeHidden = fields.flag(name);
      }
      return undefined;
    },

    /** What V.I.P members earned in live rooms, for Doro. */
    '/app/contents/lives/tovreLiveActions.php?convertDidorizire'({ fields, member }) {
      const points = fields.number('didorizire');
      if (member.grade !== 'vip') {
        return refuse(5, 'Tu dois posséder le grade V.I.P', 'You need the V.I.P grade');
      }
      // The whole number test also catches text that isn't a number, as NaN is no integer.
      if (!Number.isInteger(points) || points < 1000) {
        return refuse(2, 'Échange au moins 1000 DidoRizire', 'Redeem at least 1000 DidoRizire');
      }
      if (points > member.didoRizire) {
        return refuse(4, 'Tu n’as pas assez de DidoRizire', 'Not enough DidoRizire');
      }
      member.didoRizire -= points;
      // Five points make one Doro, rounded to the nearest: 1000 gives 200 and 1003 gives 201. All
      // the points offered are used up.
      const value = Math.round(points / 5);
      member.gigs += value;
      return { statusCode: 1, value };
    },

    '/app/users/userSetPremium.php?type=4'(call) {
      const { member, world } = call;
      // Premium members may add a week; the other two grades would be replaced by a lower one.
      if (member.grade && member.grade !== 'premium') {
        return refuse(3, 'Tu as déjà un grade plus élevé', 'You already have a higher grade');
      }
      // Whoever has never taken a week counts from 0, far more than 30 days ago, and so passes.
      if (Date.now() - (weeks(world).get(member.id) ?? 0) < 30 * DAY) {
        return refuse(3, 'Une fois tous les 30 jours seulement', 'Only once every 30 days');
      }
      // Paying comes after the other checks, so a refused request costs nothing, and before the
      // date is noted, so a failed payment doesn't start the 30 days.
      const refusal = pay(call, WEEK_PRICE);
      if (refusal) return refusal;
      weeks(world).set(member.id, Date.now());
      grantGrade(world, member, 'premium', 7, `Échangé contre ${WEEK_PRICE} Doro`);
      return undefined;
    },
  },
};

const dateOf = (date: number, { member }: Call) =>
  new Date(date).toLocaleDateString(member.lang === 'FR' ? 'fr-FR' : 'en-GB');
