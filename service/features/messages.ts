import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { favouriteUsers } from '../records/bonds';
import { recordOf } from '../relays';
import { conversationsOf, liveMessage, messagePrivacyOf, shelfOf } from '../records/conversations';
import { isSeenOnline } from '../records/grades';
import { toldBy } from '../records/members';
import { ownGroup } from '../records/groups';
import { noteSign } from '../records/signs';
import type { Member } from '../world/types';

const CONVERSATIONS = 20;
const STRIP = 20;
const DISCOVERED = 20;
const WELCOME = 32;

/** The list of conversations, and what a member sets about them. */
export const messages: Feature = {
  members: {
    '/app/social/messages/MessagesShow.php?getMessages'(call) {
      const shown = new Set(call.fields.list('indexAlreadyLoaded'));
      const rows = conversationsOf(call)
        .filter(({ id_conversations }) => !shown.has(String(id_conversations)))
        .slice(0, CONVERSATIONS);
      return { statusCode: 1, messages: rows, group: ownGroup(call) };
    },

    '/app/social/messages/MessagesShow.php?getLastOnline'(call) {
      const { member, world } = call;
      const favourites = favouriteUsers(world).get(member.id) ?? new Set();
      const usersLastOnline = strangersTo(call)
        .filter((other) => isSeenOnline(other, call))
        .map(({ id, pseudo, picture, outline }) => ({
          id,
          pseudo,
          profile_img: picture,
          profile_outline_color: outline,
          favorite: Number(favourites.has(id)),
        }))
        .sort((one, other) => other.favorite - one.favorite)
        .slice(0, STRIP);
      return { usersLastOnline, showPopupInfos: Number(!member.popups.has(WELCOME)) };
    },

    /** Asked by a field without a value: members to whom one has not written yet. */
    '/app/social/messages/MessagesShow.php'(call) {
      if (!('getDiscoverUsers' in call.fields.all)) return refuse(2, 'Demande inconnue');
      const known = new Set(conversationsOf(call).map(({ idElseUser }) => idElseUser));
      const shown = new Set(call.fields.list('indexAlreadyLoaded'));
      const dataUsersDiscover = strangersTo(call)
        .filter(({ id }) => !known.has(id) && !shown.has(String(id)))
        .slice(0, DISCOVERED)
        .map((other) => ({
          id: other.id,
          pseudo: other.pseudo,
          nom: other.name,
          profile_img: other.picture,
          age: toldBy(other, call).age,
          userStatusShow: 1,
          userStatus: isSeenOnline(other, call) ? 'En ligne' : '',
        }));
      return { statusCode: 1, dataUsersDiscover };
    },

    '/app/social/messages/MessagesActions.php?type=setPinnedConv'({ fields, member, world }) {
      const { pinned } = shelfOf(member, world);
      const other = fields.number('idElseUser');
      if (fields.flag('action')) pinned.add(other);
      else pinned.delete(other);
    },

    /** Each request turns them the other way. */
    '/app/social/messages/conversationSetNotifications.php?type=messages'(call) {
      const { muted } = shelfOf(call.member, call.world);
      const other = call.fields.number('idContent');
      if (!muted.delete(other)) muted.add(other);
    },

    '/app/social/messages/conversationDelete.php?type=messages'({ fields, member, world }) {
      const other = fields.number('idContent');
      const { deleted, pinned } = shelfOf(member, world);
      deleted.set(other, world.messages.at(-1)?.id ?? 0);
      pinned.delete(other);
      for (const message of world.messages) {
        if (message.from === other && message.to === member.id) message.isRead = true;
      }
    },

    '/app/users/userParams.php?type=setPrivacyMsgStatus'({ fields, member, world }) {
      messagePrivacyOf(member, world).privacyMsgStatus = fields.number('value');
    },

    '/app/users/userParams.php?type=setPrivacyprivacyDMProfilePicture'({ fields, member, world }) {
      // It says whether a picture is needed; the start tells whether there may be none.
      messagePrivacyOf(member, world).privacyDMProfilePicture = 1 - fields.number('value');
    },

    '/app/users/userParams.php?type=setCallStatus'({ fields, member, world }) {
      messagePrivacyOf(member, world).callStatus = fields.number('value');
    },

    /** "18-null" has no upper end, "null" alone none at all. */
    '/app/users/userParams.php?type=setPrivacyMsgAge'({ fields, member, world }) {
      const [min, max] = fields.text('value').split('-').map(Number);
      messagePrivacyOf(member, world).msgRestrictedAge = { min: min || null, max: max || null };
    },
  },

  events: {
    /**
     * That somebody writes, has the conversation open or has sent a message: told to the other member
     * alone. Of a message only its id is believed; it is told as the service has it. Deletions aren't
     * passed on: `takeAway` tells them.
     */
    MessageConversation(event) {
      const { payload, from, here, toMember, world } = event;
      const said = recordOf(payload);
      const sender = world.members.get(from ?? 0);
      const receiver = world.members.get(Number(said.idElseUser));
      if (!sender || !receiver || Number(said.idUser) !== from) return;
      if (world.areApart(sender, receiver.id)) return;
      const tell = (more: object) =>
        toMember(receiver.id, `MessagesUserID=${receiver.id}`, { ...said, ...more });
      if (said.type === 'deleted') return;
      if (said.type !== 'message') {
        const sign = said.type === 'typing' ? 'typing' : 'onConvStatus';
        const takeBack = Number(said[sign]) === 1 ? () => tell({ [sign]: 0 }) : null;
        noteSign(event, `${sender.id}-${receiver.id} ${sign}`, takeBack);
        return tell({});
      }
      const { id } = recordOf(said.dataMessage);
      const message = world.messages.find((each) => each.id === Number(id));
      if (message?.from !== sender.id || message.to !== receiver.id) return;
      const view = { world, member: receiver, here };
      // For the conversation that is open, and as a row of the list.
      tell({ dataMessage: liveMessage(message, view) });
    },
  },
};

const strangersTo = ({ member, world }: Call): Member[] =>
  [...world.members.values()].filter(({ id }) => id !== member.id && !world.areApart(member, id));
