import { useState } from 'react';
import { useLine } from '../../shared/ask/useLine';
import { useLoaded } from '../../shared/ask/useLoaded';
import type { Outbox } from '../../shared/chat/outbox';
import { post, writtenHere } from '../../shared/chat/outbox';
import { sharedValue } from '../../shared/basics/sharedValue';
import { session } from '../../shared/net/session';
import { id, record } from '../../shared/net/shapes';
import type { Send } from '../../shared/net/socket';
import { hear } from '../../shared/net/socket';
import { mergeMessages, newestID } from '../../shared/state/mergeMessages';
import { getState } from '../../shared/state/store';
import { isOwn, requestOf, room, RoomMessage } from './room';

const Who = record({ idUser: id });

/** The room of suspended members while it is looked at: what is written, and who is there. */
export function useRoom() {
  const [kept] = useState(() => sharedValue<readonly RoomMessage[]>([]));
  const [present, setPresent] = useState<readonly string[]>([]);
  const change = (next: (now: readonly RoomMessage[]) => readonly RoomMessage[]) =>
    kept.set(next(kept.get()));
  const takeIn = (incoming: readonly RoomMessage[]) =>
    change((now) => mergeMessages(now, incoming, { isOwn }));

  const page = useLoaded({ ...room, onLoaded: ({ dataMessages }) => takeIn(dataMessages) });

  const announce = (send: Send, event: 'newConnection' | 'disconnectUser') =>
    send('ChatBan', { id: event, data: { idUser: session.idUserSession } });
  const line = useLine({
    rests: true,
    onConnect(send) {
      setPresent([]);
      announce(send, 'newConnection');
      // What was written while nobody listened.
      if (page.data) page.refresh();
    },
    onClose: (send) => announce(send, 'disconnectUser'),
    events: {
      newConnection: hear(Who, ({ idUser }) => {
        if (present.includes(idUser)) return;
        setPresent((now) => [idUser, ...now.filter((each) => each !== idUser)]);
        // So that the newcomer learns of this member, too.
        announce(line.send, 'newConnection');
      }),
      disconnectUser: hear(Who, ({ idUser }) =>
        setPresent((now) => now.filter((each) => each !== idUser)),
      ),
      chatMessage: hear(RoomMessage, (message) => {
        if (!isOwn(message)) takeIn([message]);
      }),
    },
  });

  const outbox: Outbox<RoomMessage, { IDContentCreated: string }> = {
    change,
    requestOf: requestOf(kept.get),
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
      line.send('ChatBan', { id: 'chatMessage', data });
    },
  };

  function say(words: string) {
    const written: RoomMessage = {
      ...writtenHere({ type: 'text', message: words }, kept.get()),
      id_user: session.idUserSession,
      pseudo: session.pseudoUserSession,
      profile_img: getState().profileUpdate.userInfos.profile_img,
    };
    takeIn([written]);
    return post(outbox, written);
  }

  return {
    page,
    messages: kept.useValue(),
    present,
    outbox,
    say,
    newest: () => newestID(kept.get()),
  };
}
