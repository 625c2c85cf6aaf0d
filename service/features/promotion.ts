/*
 * Marks a member's own public content as promoted, paid for with a weekly boost, a won boost or
 * the price, in that order. The flag is set last, so a refused payment leaves the content as it
 * was.
 */
import type { Feature } from '../feature';
import { contentGone, refuse } from '../feature';
import { hasWeekly, ownBoosts, thisWeek } from '../records/boosts';
import { pay } from '../trades';

const PRICE = 500;

/** Puts a member's own content forward in the feed. */
export const promotion: Feature = {
  members: {
    '/app/contents/contentActions.php?action=promoteContent'(call) {
      const { fields, member, world } = call;
      // The client's `likeornot` is stored here under the kind `opinion`.
      const kind = fields.text('typeContent').replace('likeornot', 'opinion');
      const content = world.content(kind, fields.number('idContent'));
      if (!content || content.author !== member.id || content.isPrivate) return contentGone();
      if (content.isPromoted) {
        return refuse(3, 'Ce contenu est déjà mis en avant', 'This post is already promoted');
      }
      const own = ownBoosts(call);
      // The weekly boost goes first, which spares won boosts and money while it is there.
      if (hasWeekly(call)) own.week = thisWeek();
      else if (own.won > 0) own.won -= 1;
      else {
        const refusal = pay(call, PRICE);
        if (refusal) return refusal;
      }
      content.isPromoted = true;
      return undefined;
    },
  },
};
