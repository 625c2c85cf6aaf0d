import type { Outbox } from '../../shared/chat/outbox';
import { findArrived } from '../../shared/chat/outbox';
import { isMe } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { changed, id, mustList, record, text } from '../../shared/net/shapes';
import { fromService } from '../../shared/state/mergeMessages';

export const RoomMessage = changed(
  record({ id, id_user: id, pseudo: text, profile_img: text, message: text }),
  (message) => ({ ...message, type: 'text', ...fromService }),
);
export type RoomMessage = Read<typeof RoomMessage>;

export const isOwn = ({ id_user }: RoomMessage) => isMe(id_user);

const path = '/app/users/usersBanChat.php';

/** What the room holds, the newest first, and why the member is in it. */
export const room = {
  path,
  fields: { type: 'showMain' },
  shape: record({ dataMessages: mustList(RoomMessage), reason: text }),
};

const Taken = record({ IDContentCreated: id });
type Taken = Read<typeof Taken>;

/** How a message gets there. */
export const requestOf =
  (shown: () => readonly RoomMessage[]): Outbox<RoomMessage, Taken>['requestOf'] =>
  (message, { follow, again }) => ({
    ...follow,
    path,
    fields: { type: 'sendMessage', tempID: message.tempID, message: message.message },
    shape: Taken,
    arrival: {
      look: {
        ...room,
        shape: changed(room.shape, ({ dataMessages }): Taken | null => {
          const newer = dataMessages.filter((each) => Number(each.id) > message.after);
          const there = findArrived(message, shown(), newer, isOwn);
          return there ? { IDContentCreated: there.id } : null;
        }),
      },
      unsure: again,
    },
  });
