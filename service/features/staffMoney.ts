/*
 * Gives staff the views of what members pay and of their gigs, plus the removal of a payment.
 * Payments come from the payments list, gigs from the recorded movements, to which made-up older
 * entries are added so that histories are not bare. A row about a member is built from the member
 * found in world.members at the time of the request. Movements, recorded or made up, pass through
 * show, which needs the member object in place of the bare id.
 */
import type { Call, Feature } from '../feature';
import { fromLevel, refuse } from '../feature';
import { periods } from '../records/grades';
import { movements } from '../records/ledger';
import { ago } from '../records/view';
import { crowd, decideOnce } from '../staff/cases';
import { momentOf, rowOf } from '../staff/files';
import { dayBefore, euros, payments, takings } from '../staff/payments';
import { DAY, HOUR } from '../time';
import { Luck } from '../world/random';
import type { Grade, Member } from '../world/types';

const gigs = '/app/admin/economy/userGigs.php';
const history = '/app/admin/economy/paymentsHistory.php';

/** What members pay, win and hold. */
export const staffMoney: Feature = {
  members: {
    [`${history}?mainData`]: fromLevel(3, ({ world }) => {
      // The offsets 0, 6 and 29 stand for spans of 1, 7 and 30 days once the present day is
      // counted in. Three offsets give three results, which is what the non-null marks below rest
      // on.
      const [day, week, month] = [0, 6, 29].map((days) => takings(world, dayBefore(days)));
      return {
        statusCode: 1,
        winDay: day!.sum,
        winDayNB: day!.count,
        winWeek: week!.sum,
        winWeekNB: week!.count,
        winMonth: month!.sum,
        winMonthNB: month!.count,
      };
    }),

    [`${history}?showLastPayments`]: fromLevel(3, (call) => {
      const { fields, world } = call;
      // Without the flag the bound is 0, so a payment with a positive timestamp passes the strict
      // comparison.
      const from = fields.flag('onlyDay') ? dayBefore(0) : 0;
      // The cut to 100 comes before payments of vanished members are dropped, so the answer can
      // hold fewer rows than 100 even when more payments exist. Nothing is sorted here: the first
      // 100 are taken in the order of the list.
      const dataUsers = payments(world)
        .filter(({ date }) => date > from)
        .slice(0, 100)
        .flatMap(({ id, product, platform, price, date, to, order, ...payment }) => {
          const member = world.members.get(payment.member);
          if (!member) return [];
          return [
            {
              id,
              id_user: member.id,
              ...rowOf(member),
              date: ago(date, call),
              type: product,
              platform,
              price: euros(price),
              offered_to: to,
              orderID: order,
            },
          ];
        });
      return { statusCode: 1, dataUsers };
    }),

    [`${history}?deletePayment`]: fromLevel(3, (call) => {
      const id = call.fields.number('deletePayment');
      const all = payments(call.world);
      const place = all.findIndex((payment) => payment.id === id);
      // The splice below relies on a refusal whenever place is -1, because splice(-1, 1) would
      // take out the last payment instead of none.
      const refusal = decideOnce(call, 'payment', id, place >= 0);
      if (!refusal) all.splice(place, 1);
      return refusal;
    }),

    [`${gigs}?loadHome`](call) {
      const { world } = call;
      const someone = crowd(world).slice(120, 160);
      // The values are copied into a new array before sorting. Members with equal gigs keep the
      // order of the map and still get different ranks, since top is just the position plus one.
      const dataRankedGigs = [...world.members.values()]
        .sort((one, other) => other.gigs - one.gigs)
        .slice(0, 50)
        .map((member, place) => ({ ...balance(member), top: place + 1 }));
      // Recorded movements come first and the made-up ones fill what is left of the 100 rows. With
      // 90 recorded rows and 40 made up, 10 of the latter are shown. The two groups are not merged
      // by date.
      const dataGigsHistory = [
        ...movements(world).flatMap((movement) => {
          const member = world.members.get(movement.member);
          return member ? [show({ ...movement, member }, call)] : [];
        }),
        ...someone.flatMap((member) => earlier(member).slice(0, 1)).map((each) => show(each, call)),
      ];
      return { statusCode: 1, dataRankedGigs, dataGigsHistory: dataGigsHistory.slice(0, 100) };
    },

    [`${gigs}?userSearch`]: fromLevel(2, ({ fields, world }) => {
      // The result is dropped: the call is made for what it does to the world, so keep it before
      // the members are read.
      crowd(world);
      const wanted = fields.text('userSearch').trim().replace(/^@/, '').toLowerCase();
      const dataSearchedUsers = [...world.members.values()]
        .filter(({ id, pseudo }) => String(id) === wanted || pseudo.toLowerCase().includes(wanted))
        .slice(0, 30)
        .map(balance);
      return { statusCode: 1, dataSearchedUsers };
    }),

    [`${gigs}?userGigsHistory`](call) {
      const { fields, world } = call;
      const member = world.members.get(fields.number('choosedUser'));
      if (!member) return refuse(404, 'Ce compte n’existe plus');
      const own = movements(world).filter((movement) => movement.member === member.id);
      // Spreading member last swaps the id in the movement for the member object, giving it the
      // shape that earlier returns.
      const all = [...own.map((each) => ({ ...each, member })), ...earlier(member)];
      // One list is shown three ways. A movement of value 0 would appear in the full list but in
      // neither the gains nor the losses.
      const shown = (part: typeof all) => part.map((each) => show(each, call));
      return {
        statusCode: 1,
        dataGigsHistoryUser: shown(all),
        dataGigsHistoryAdd: shown(all.filter(({ value }) => value > 0)),
        dataGigsHistoryLost: shown(all.filter(({ value }) => value < 0)),
      };
    },

    '/app/admin/economy/userGrades.php?type=showHistoryUser': ({ fields, world }) => ({
      statusCode: 1,
      dataHistory: periods(world)
        .filter(({ member }) => member === fields.number('choosedUser'))
        .map(({ id, grade, from, until, how }) => ({
          id,
          grade_type: grade,
          status: until > Date.now(),
          startedAt: momentOf(from),
          finishedAt: momentOf(until),
          duration: `${Math.max(1, Math.round((until - from) / DAY))} jours`,
          obtain_info: how,
        })),
    }),

    '/app/admin/economy/userPremium.php?action=showLastPremium'({ world }) {
      const holders = (grade: Grade) =>
        periods(world).flatMap(({ id, from, until, how, ...period }) => {
          const member = world.members.get(period.member);
          // A period counts while its end has not passed. Someone with two running periods of the
          // same grade gets two rows.
          if (period.grade !== grade || until < Date.now() || !member) return [];
          const dates = { started: momentOf(from), until: momentOf(until) };
          return [{ id, id_user: member.id, ...rowOf(member), ...dates, buy_info: how }];
        });
      return {
        statusCode: 1,
        dataUsersPremium: holders('premium'),
        dataUsersDetective: holders('detective'),
        dataUsersVIP: holders('vip'),
      };
    },
  },
};

const balance = (member: Member) => ({ id: member.id, ...rowOf(member), gigs: member.gigs });

/**
 * The sign tells gains from costs, and both show and the split into added and lost depend on it.
 */
const before: [what: string, value: number][] = [
  ['Bonus', 20],
  ['Couleur de contenu', -80],
  ['Coffre', 300],
  ['Contour de profil', -2500],
  ['Publicité regardée', 5],
  ['Parrainage', 500],
  ['Note anonyme', -50],
];

/** What a member has won and spent before this world began; made up, the same at every look. */
function earlier(member: Member) {
  // Seeding with the member id is what makes the draws repeatable. They depend on the order of the
  // calls too: the length first, then for each entry the pick and the hours. An extra draw in
  // between would change the histories.
  const luck = new Luck(member.id);
  return Array.from({ length: luck.between(2, 9) }, (_, place) => {
    const [what, value] = luck.pick(before);
    // Steps of 19 hours with an offset of 1 to 18 keep the entries apart and newest first: entry 0
    // is 1 to 18 hours old, entry 1 is 20 to 37. Dates are counted back from now, so the ages stay
    // the same while the timestamps move.
    const date = Date.now() - (place * 19 + luck.between(1, 18)) * HOUR;
    // At most nine entries means place stays below 10, so ids of neighbours don't collide: member
    // 42 gets 420 to 428, member 43 starts at 430.
    return { id: member.id * 10 + place, member, value, what, date };
  });
}

/**
 * Only a gain needs its sign added, as a negative number brings its own: 20 becomes "+20" and -80
 * becomes "-80".
 */
function show({ id, member, value, what, date }: ReturnType<typeof earlier>[number], call: Call) {
  return {
    id,
    idUser: member.id,
    pseudoUser: member.pseudo,
    profileImg: member.picture,
    date: ago(date, call),
    action: what,
    value: value > 0 ? `+${value}` : String(value),
  };
}
