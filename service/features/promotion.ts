import type { Call, Feature } from '../feature';
import { contentGone, refuse } from '../feature';
import { pay } from '../trades';
import { perWorld } from '../world/perWorld';
import { DAY } from '../time';

const PRICE = 500;

/** Free promotions won, and the week in which a V.I.P last used theirs. */
const boosts = perWorld(() => new Map<number, { won: number; week: number }>());

const thisWeek = () => Math.floor(Date.now() / (7 * DAY));

function ownBoosts({ member, world }: Call) {
  const own = boosts(world).get(member.id) ?? { won: 0, week: 0 };
  boosts(world).set(member.id, own);
  return own;
}

const hasWeekly = (call: Call) =>
  call.member.grade === 'vip' && ownBoosts(call).week !== thisWeek();

export const boostsOf = (call: Call): number => ownBoosts(call).won + Number(hasWeekly(call));

export function addBoost(call: Call): void {
  ownBoosts(call).won += 1;
}

/** Puts a member's own content forward in the feed. */
export const promotion: Feature = {
  members: {
    '/app/contents/contentActions.php?action=promoteContent'(call) {
      const { fields, member, world } = call;
      const kind = fields.text('typeContent').replace('likeornot', 'opinion');
      const content = world.content(kind, fields.number('idContent'));
      if (!content || content.author !== member.id || content.isPrivate) return contentGone();
      if (content.isPromoted) {
        return refuse(3, 'Ce contenu est déjà mis en avant', 'This post is already promoted');
      }
      const own = ownBoosts(call);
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
