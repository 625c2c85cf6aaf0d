/*
 * Runs a bid in steps that share one record per member. Playing takes the stake and stores a
 * shuffled grid, the check shows that grid again, and picking a cell pays it out and empties the
 * grid.
 */
import type { Feature } from '../feature';
import { refuse } from '../feature';
import { bids, mayBid, openBid } from '../records/bids';
import { today } from '../time';
import { pay } from '../trades';
import { anyOf } from '../world/random';

/** What a cell holds, as a share of the stake. */
const shares = [0, 0, 0.25, 0.5, 0.5, 0.75, 1, 1.25, 1.5, 2, 2.5, 3];
const colors = ['231,0,95', '0,151,167', '126,87,194', '239,108,0', '46,125,50', '2,119,189'];

/** A stake, twelve cells, one of them to be picked. */
export const bid: Feature = {
  members: {
    '/app/economy/gigsBid.php?action=check'(call) {
      const waiting = openBid(call);
      return {
        statusCode: 1,
        userBid: mayBid(call) && !waiting,
        bidGrid: waiting?.grid ?? [],
        gigsBetNumber: waiting?.stake ?? 0,
      };
    },

    '/app/economy/gigsBid.php?action=play'(call) {
      const { fields, member, world } = call;
      const stake = fields.number('gigsBetNumber');
      if (!mayBid(call) || openBid(call))
        return refuse(3, 'Tu as déjà misé', 'You have already bid');
      if (!Number.isInteger(stake) || stake < 1 || stake > 9999) {
        return refuse(2, 'Mise entre 1 et 9999 Doro', 'Bid between 1 and 9999 Doro');
      }
      // The last step that can fail: no grid is drawn or stored unless the stake is paid.
      const refusal = pay(call, stake);
      if (refusal) return refusal;
      // A copy, as drawing removes what it takes. Each share is used once, and of equal ones, such
      // as the two 0.5, `splice` removes just one.
      const left = [...shares];
      const bidGrid = shares.map((_, place) => {
        const share = anyOf(left)!;
        left.splice(left.indexOf(share), 1);
        const color = colors[place % colors.length]!;
        // Rounded to whole gigs: a stake of 10 with share 0.25 gives 2.5, so 3.
        return { number: place + 1, gigs: Math.round(stake * share), color };
      });
      bids(world).set(member.id, { day: today(), stake, grid: bidGrid });
      return { statusCode: 1, bidGrid };
    },

    '/app/economy/gigsBid.php?action=getGigsBid'(call) {
      const waiting = openBid(call);
      const number = call.fields.number('caseNumberBidChoosen');
      const cell = waiting?.grid?.find((each) => each.number === number);
      if (!waiting || !cell) return refuse(2, 'Cette mise est terminée', 'This bid is over');
      call.member.gigs += cell.gigs;
      // Without a grid no cell is found, so a second pick is refused. The record itself stays.
      waiting.grid = null;
      return undefined;
    },
  },
};
