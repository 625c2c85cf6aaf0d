import { useState } from 'react';
import type { ScreenLine } from '../ask/useLine';
import { useLine } from '../ask/useLine';
import { useLoaded } from '../ask/useLoaded';
import { sharedValue } from '../basics/sharedValue';
import { session } from '../net/session';
import { hear } from '../net/socket';
import { mergeMessages, newestID } from '../state/mergeMessages';
import { getState } from '../state/store';
import type { Outbox } from './outbox';
import { post, writtenHere } from './outbox';
import type { RoomSource, Taken } from './room';
import { isOwn, requestOf, RoomMessage } from './room';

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

  const outbox: Outbox<RoomMessage, Taken> = {
    change,
    requestOf: requestOf(source, kept.get),
    onTaken(message, { IDContentCreated }) {
      takeIn([{ ...message, id: IDContentCreated, status: 'sent' }]);
      const { id_user, pseudo, profile_img, message: words } = message;
      const data = {
        id: IDContentCreated,
        id_user,
        pseudo,
        profile_img,
        message: words,
        date: '1s',
      };
      line.send(source.event, { id: source.said, data });
    },
  };

  function say(words: string) {
    const written: RoomMessage = {
      ...writtenHere({ type: 'text', message: words }, kept.get()),
      id_user: session.idUserSession,
      pseudo: session.pseudoUserSession,
      profile_img: getState().profileUpdate.userInfos.profile_img,
      date: '',
    };
    takeIn([written]);
    return post(outbox, written);
  }

  return {
    page,
    messages: kept.useValue(),
    outbox,
    say,
    newest: () => newestID(kept.get()),
    send: line.send,
  };
}

export type Room = ReturnType<typeof useRoom>;
