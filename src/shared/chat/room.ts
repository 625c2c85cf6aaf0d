import { isMe } from '../net/session';
import type { Fields, Form } from '../net/requests';
import type { Read } from '../net/shapes';
import { changed, id, record, text } from '../net/shapes';
import { fromService } from '../state/mergeMessages';
import type { Outbox } from './outbox';
import { findArrived } from './outbox';

/** What somebody has written in a room, where many write to all. */
export const RoomMessage = changed(
  record({ id, id_user: id, pseudo: text, profile_img: text, message: text, date: text }),
  (message) => ({ ...message, type: 'text', ...fromService }),
);
export type RoomMessage = Read<typeof RoomMessage>;

export const isOwn = ({ id_user }: Pick<RoomMessage, 'id_user'>) => isMe(id_user);

/** Where a room stands on the service. */
export interface RoomSource<Page> {
  /** Brings its messages, the newest first. */
  page: Form<Page>;
  /** Takes one, with its `tempID` and `message`. */
  send: { path: string; fields: Fields };
  /** By which members tell each other of it, and the name that it bears on its way. */
  event: string;
  said: string;
}

const Taken = record({ IDContentCreated: id });
export type Taken = Read<typeof Taken>;

/** How a message gets there. */
export const requestOf =
  <Page extends { dataMessages: RoomMessage[] }>(
    { page, send }: RoomSource<Page>,
    shown: () => readonly RoomMessage[],
  ): Outbox<RoomMessage, Taken>['requestOf'] =>
  (message, { follow, again }) => ({
    ...follow,
    path: send.path,
    fields: { ...send.fields, tempID: message.tempID, message: message.message },
    shape: Taken,
    arrival: {
      look: {
        ...page,
        shape: changed(page.shape!, ({ dataMessages }): Taken | null => {
          const newer = dataMessages.filter((each) => Number(each.id) > message.after);
          const there = findArrived(message, shown(), newer, isOwn);
          return there ? { IDContentCreated: there.id } : null;
        }),
      },
      unsure: again,
    },
  });
