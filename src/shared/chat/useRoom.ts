import { isResting, sendToAll } from '../ask/appSocket';
import type { ScreenLine } from '../ask/useLine';
import { useLine } from '../ask/useLine';
import { useLoaded } from '../ask/useLoaded';
import { useSure } from '../ask/useSure';
import { sharedValues } from '../basics/sharedValue';
import type { Fields, Form } from '../net/requests';
import { postForm } from '../net/requests';
import { isMe, perStay, session } from '../net/session';
import type { Read } from '../net/shapes';
import { changed, id, record, text } from '../net/shapes';
import { hear } from '../net/socket';
import { useInFront, useReturn } from '../open/useInFront';
import { fromService, mergeMessages, newestID } from '../state/mergeMessages';
import { getState } from '../state/store';
import { outboxOf } from './outbox';

/** What somebody has written in a room, where many write to all. */
export const RoomMessage = changed(
  record({ id, id_user: id, pseudo: text, profile_img: text, message: text, date: text }),
  (message) => ({ ...message, type: 'text', ...fromService }),
);
type RoomMessage = Read<typeof RoomMessage>;

export const isOwn = ({ id_user }: Pick<RoomMessage, 'id_user'>) => isMe(id_user);

/** Where a room stands on the service. */
interface RoomSource<Page> {
  /** Brings its messages, the newest first. */
  page: Omit<Form<Page>, 'arrival'>;
  /** Takes one, with its `tempID` and `message`. */
  send: { path: string; fields: Fields };
  /** By which members tell each other of it, and the name that it bears on its way. */
  event: string;
  said: string;
  /** When it was written, as those read who hear of it at once. */
  date: string;
}

const Taken = changed(record({ IDContentCreated: id }), ({ IDContentCreated }) => ({
  id: IDContentCreated,
  message: '',
}));

/** What is written in each, by its event: a message on its way outlives the screen. */
const rooms = perStay(sharedValues<readonly RoomMessage[]>());
const none: readonly RoomMessage[] = [];

/** A room while it is looked at. `line`: what else its members tell each other. */
export function useRoom<Page extends { dataMessages: RoomMessage[] }>(
  source: RoomSource<Page>,
  { onConnect, events, ...extras }: Pick<ScreenLine, 'onConnect' | 'onClose' | 'events'> = {},
) {
  const shown = () => rooms.get(source.event) ?? none;
  const change = (next: (now: readonly RoomMessage[]) => readonly RoomMessage[]) =>
    rooms.set(source.event, next(shown()));
  const takeIn = (incoming: readonly RoomMessage[], since?: number) =>
    change((now) => mergeMessages(now, incoming, { isOwn, since }));
  const takePage = ({ dataMessages }: Page) => takeIn(dataMessages, newestID(dataMessages));

  const page = useLoaded({ ...source.page, onLoaded: takePage });
  const sure = useSure({
    async ask() {
      const reply = await postForm(source.page);
      if (reply.outcome === 'done') {
        takePage(reply.data);
        page.change(() => reply.data);
      }
      return reply.outcome !== 'failed';
    },
    isInFront: useInFront(),
    // Who writes hands it on to the others, and may lose their line before.
    quiet: 30_000,
  });
  useReturn(() => sure.want('all'));

  const line = useLine({
    ...extras,
    reportsAs: null,
    rests: true,
    onConnect(send) {
      onConnect?.(send);
      if (page.status === 'failed') page.refresh();
      sure.line(true);
    },
    onDisconnect: () => sure.line(false),
    events: {
      ...events,
      [source.said]: hear(RoomMessage, (message) => {
        if (!isOwn(message)) takeIn([message]);
      }),
    },
  });

  const outbox = outboxOf<RoomMessage>({
    shown,
    change,
    isOwn,
    form: ({ tempID, message }) => ({
      path: source.send.path,
      fields: { ...source.send.fields, tempID, message },
      shape: Taken,
    }),
    newerThan: (after) => ({
      ...source.page,
      shape: changed(source.page.shape!, ({ dataMessages }) =>
        dataMessages.filter((message) => Number(message.id) > after),
      ),
    }),
    onTaken({ id, id_user, pseudo, profile_img, message }) {
      const data = { id, id_user, pseudo, profile_img, message, date: source.date };
      // The member may have left the room by now.
      const tell = isResting() ? line.send : sendToAll;
      tell(source.event, { id: source.said, data });
    },
  });

  return {
    page,
    messages: rooms.useValue(source.event) ?? none,
    openFailure: outbox.openFailure,
    say: (message: string) =>
      outbox.write(
        { type: 'text', message },
        {
          id_user: session.idUserSession,
          pseudo: session.pseudoUserSession,
          profile_img: getState().profileUpdate.userInfos.profile_img,
          date: '',
        },
      ),
    newest: () => newestID(shown()),
    send: line.send,
  };
}

export type Room = ReturnType<typeof useRoom>;
