import { useState } from 'react';
import type { ScreenLine } from '../ask/useLine';
import { useLine } from '../ask/useLine';
import { useLoaded } from '../ask/useLoaded';
import { sharedValue } from '../basics/sharedValue';
import type { Fields, Form } from '../net/requests';
import { isMe, session } from '../net/session';
import type { Read } from '../net/shapes';
import { changed, id, record, text } from '../net/shapes';
import { hear } from '../net/socket';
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
}

const Taken = changed(record({ IDContentCreated: id }), ({ IDContentCreated }) => ({
  id: IDContentCreated,
  message: '',
}));

/** A room while it is looked at. `line`: what else its members tell each other. */
export function useRoom<Page extends { dataMessages: RoomMessage[] }>(
  source: RoomSource<Page>,
  { onConnect, events, ...extras }: ScreenLine = {},
) {
  const [kept] = useState(() => sharedValue<readonly RoomMessage[]>([]));
  const change = (next: (now: readonly RoomMessage[]) => readonly RoomMessage[]) =>
    kept.set(next(kept.get()));
  const takeIn = (incoming: readonly RoomMessage[]) =>
    change((now) => mergeMessages(now, incoming, { isOwn }));

  const page = useLoaded({
    ...source.page,
    onLoaded: ({ dataMessages }) => takeIn(dataMessages),
  });

  const line = useLine({
    ...extras,
    rests: true,
    onConnect(send) {
      onConnect?.(send);
      // What was written while nobody listened.
      if (page.data) page.refresh();
    },
    events: {
      ...events,
      [source.said]: hear(RoomMessage, (message) => {
        if (!isOwn(message)) takeIn([message]);
      }),
    },
  });

  const outbox = outboxOf<RoomMessage>({
    shown: kept.get,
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
      const data = { id, id_user, pseudo, profile_img, message, date: '1s' };
      line.send(source.event, { id: source.said, data });
    },
  });

  return {
    page,
    messages: kept.useValue(),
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
    newest: () => newestID(kept.get()),
    send: line.send,
  };
}

export type Room = ReturnType<typeof useRoom>;
