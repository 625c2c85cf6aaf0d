/*
 * Takes one stake per member on the open bet and announces each bettor once. The action checks
 * side and amount, charges through pay and then fills bet.stakes; the event reads that same map,
 * so it stays silent about whoever hasn't staked.
 */
import type { Feature } from '../feature';
import { refuse, unlessSuspended } from '../feature';
import { openBet } from '../records/bets';
import { pay } from '../trades';

/** Heads or tails: while the switch is on, one bet follows the other. */
export const rezizido: Feature = {
  members: {
    '/app/events/rezizidoActions.php?type=bet': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const bet = openBet(world);
      if (!bet) return refuse(814, 'Les mises sont terminées', 'The bet is closed');
      const side = fields.number('choosedBet');
      const gigs = fields.number('gigs');
      if (bet.stakes.has(member.id)) return refuse(3, 'Tu as déjà misé', 'You have already bet');
      if (![1, 2].includes(side)) return refuse(2, 'Choisis un côté', 'Choose a side');
      if (!Number.isSafeInteger(gigs) || gigs < 1) {
        return refuse(2, 'Mise un nombre entier de Doro', 'Stake a whole number of Doro');
      }
      // The stake is recorded only when pay returns no refusal, so a member who was refused may
      // try again.
      const refusal = pay(call, gigs);
      if (!refusal) bet.stakes.set(member.id, { side, gigs });
      return refusal;
    }),
  },

  events: {
    newParticipationRezizido({ event, from = 0, world, broadcast }) {
      const bet = openBet(world);
      if (!bet?.stakes.has(from) || bet.told.has(from)) return;
      // Marked before the broadcast: a repeated event stops at the check above.
      bet.told.add(from);
      broadcast(event, { data: from });
    },
  },
};
