import type { Feature } from '../feature';
import { accountGone, refuse } from '../feature';
import { publicUser } from '../records/members';
import { suggestions } from '../records/suggestions';
import { leaveTrace, removeTrace } from '../records/traces';
import { isOn } from '../world/settings';

/** Following, hiding and finding other members. */
export const people: Feature = {
  members: {
    /**
     * 1 follows or asks to; 0, or -1 for a private account, takes it back; 0 with `deleteFollower`
     * removes a follower; 2 and -2 answer somebody's request.
     */
    '/app/users/userFollow.php'(call) {
      const { fields, member, world } = call;
      const other = world.members.get(fields.number('idElseUser'));
      if (!other || other === member) {
        return accountGone();
      }
      const type = fields.number('type');
      if (type === 1) {
        if (world.areApart(member, other.id)) {
          return refuse(998, 'Tu ne peux pas suivre ce compte', 'You can’t follow this account');
        }
        const isAsked = other.isPrivate && !member.follows.has(other.id);
        if (isAsked) other.followRequests.add(member.id);
        else member.follows.add(other.id);
        removeTrace(world, 'unfollow', member.id, other.id);
        const kind = isAsked ? 'user_follow_request' : 'user_follow';
        world.notify({ to: other.id, from: member.id, type: kind, about: member.id });
      } else if (type === 0 && fields.flag('deleteFollower')) {
        other.follows.delete(member.id);
      } else if (type === 0 || type === -1) {
        if (member.follows.delete(other.id)) leaveTrace(world, 'unfollow', member.id, other.id);
        other.followRequests.delete(member.id);
        world.notices = world.notices.filter(
          ({ type: kind, to, from }) =>
            kind !== 'user_follow_request' || to !== other.id || from !== member.id,
        );
      } else if (!member.followRequests.delete(other.id)) {
        if (type === 2 && !other.follows.has(member.id)) {
          return refuse(404, 'Cette demande a été retirée', 'This request was taken back');
        }
      } else if (type === 2) {
        other.follows.add(member.id);
        world.notify({
          to: other.id,
          from: member.id,
          type: 'user_follow_accept',
          about: member.id,
        });
      }
      return undefined;
    },

    '/app/users/userActions.php?action=maskUser'({ fields, member }) {
      const id = fields.number('idElseUser');
      if (!member.masked.delete(id)) member.masked.add(id);
    },

    '/app/users/userSuggest.php?getUserSuggest': (call) => ({
      statusCode: 1,
      returnedValue: suggestions(call).slice(0, 20),
    }),

    /** A bare list of who is in the phone's contacts, or null. */
    '/app/users/usersPhone.php'(call) {
      const { body, member, world } = call;
      const contacts = JSON.stringify(Array.isArray(body) ? body.slice(1) : []).toLowerCase();
      // Numbers are written in many ways; their last nine digits are the same in all of them.
      const digits = contacts.replace(/[\s.()-]/g, '');
      const hasNumber = (id: number, phone: string) =>
        phone && digits.includes(phone.slice(-9)) && !isOn(world, id, 'numberFindDisabled');
      const found = [...world.members.values()].filter(
        ({ id, email, phone }) =>
          id !== member.id &&
          !world.areApart(member, id) &&
          ((email && contacts.includes(email)) || hasNumber(id, phone)),
      );
      return found.length ? found.map((other) => publicUser(other, call)) : null;
    },
  },
};
