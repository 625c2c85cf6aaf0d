import type { Feature } from '../feature';
import { fromLevel, refuse } from '../feature';
import { keepFile } from '../medias';
import { conversationsOf } from '../records/conversations';
import type { Written } from '../records/written';
import { showWritten, write } from '../records/written';
import { dataOf, signed } from '../relays';
import { openCases, unreadByService } from '../staff/cases';
import { channel, marks, put } from '../staff/channel';
import { perWorld } from '../world/perWorld';
import { SERVICE_ID } from '../world/world';

/** The staff's own room, newest first. */
const room = perWorld((): Written[] => []);

/** Where the staff write to each other, and to members in the service's name. */
export const staffTalk: Feature = {
  members: {
    '/app/admin/social/messages.php?sendMessageAdmins'(call) {
      const { fields, files, world } = call;
      const isPicture = fields.text('type') === 'image';
      const text = isPicture
        ? keepFile(world, files.media, 'admin/msg_medias_admin')
        : fields.words('message');
      if (!text?.trim()) {
        return refuse(2, isPicture ? 'Cette photo ne peut pas être lue' : 'Écris quelque chose');
      }
      const { id } = put(call, { type: isPicture ? 'image' : 'text', text, about: null });
      return { statusCode: 1, lastID: id, message: text };
    },

    '/app/admin/social/messages.php?setReadedLastMsgAdmin'({ fields, member, world }) {
      const newest = channel(world)[0]?.id ?? 0;
      const read = Math.min(newest, fields.number('lastMsgID'));
      marks(world).set(member.id, Math.max(read, marks(world).get(member.id) ?? 0));
    },

    '/app/admin/social/messages.php?loadMessages'(call) {
      const { world } = call;
      openCases(world);
      const service = world.person(SERVICE_ID);
      return {
        statusCode: 1,
        unreadMsg: unreadByService(world),
        dataMessages: conversationsOf({ ...call, member: service }).map((last) => ({
          id: last.id_conversations,
          idUser: last.idElseUser,
          pseudo: last.pseudoUser,
          profileImg: last.profile_img,
          message: last.message,
          date_send: last.date_send,
          id_expediteur: last.id_expediteur,
          id_destinataire: last.id_destinataire,
          msg_read: last.msg_read,
        })),
      };
    },

    '/mobile/secretChatShow.php': fromLevel(1, (call) => ({
      statusCode: 1,
      dataMessages: showWritten(room(call.world), call),
    })),

    '/mobile/secretChatActions.php?action=sendMessage': fromLevel(1, (call) =>
      write(room(call.world), call),
    ),
  },

  events: {
    /** To the staff alone: nobody else hears their room. */
    SecretChat(event) {
      const { from, payload, toMember, world } = event;
      const sender = world.members.get(from ?? 0);
      if (!sender?.staff) return;
      const message = {
        ...signed(event, dataOf(payload)),
        id_user: sender.id,
        profile_img: sender.picture,
      };
      for (const { id, staff } of world.members.values()) {
        if (staff) toMember(id, 'SecretChat', message);
      }
    },
  },
};
