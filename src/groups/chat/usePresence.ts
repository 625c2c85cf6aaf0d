import { useEffect, useEffectEvent, useState } from 'react';
import { useLine } from '../../shared/ask/useLine';
import { isMe, session } from '../../shared/net/session';
import { id, record } from '../../shared/net/shapes';
import type { Send } from '../../shared/net/socket';
import { hear } from '../../shared/net/socket';
import type { GroupInfo } from '../records';
import { GroupMessage } from '../records';
import { changeMember, chats, takeIn } from '../state';
import { catchUp } from '../useGroup';

const Who = record({ idUser: id });
const Said = record({ idUser: GroupMessage });

/**
 * Who looks at the chat, and what they write, while it happens. `refresh` asks for the group anew: what
 * comes from somebody who isn't known to belong to it isn't believed, the service is asked instead.
 */
export function usePresence(group: GroupInfo, isInFront: boolean, refresh: () => void): void {
  const { id: idGroup, nbMembers } = group;
  /** Those who have been answered: they know that the member is here. */
  const [greeted, setGreeted] = useState<readonly string[]>([]);

  const say = (send: Send, event: 'Connect' | 'Disconnect') =>
    send(`Group${event}`, {
      id: `group${event}-${idGroup}`,
      data: { idUser: session.idUserSession },
    });
  const memberOf = (idUser: string) => nbMembers.find((member) => member.id === idUser);

  /** Something was heard that only the service can tell. Such events may come in crowds. */
  const [isUnsure, setUnsure] = useState(false);
  const ask = useEffectEvent(refresh);
  useEffect(() => {
    if (!isUnsure) return;
    const soon = setTimeout(() => {
      setUnsure(false);
      ask();
    }, 300);
    return () => clearTimeout(soon);
  }, [isUnsure]);

  const line = useLine({
    rests: true,
    onConnect(send) {
      if (isInFront) say(send, 'Connect');
      void catchUp(idGroup).then((isOpen) => {
        if (!isOpen) refresh();
      });
    },
    onClose: (send) => say(send, 'Disconnect'),
    events: {
      [`groupConnect-${idGroup}`]: hear(Who, ({ idUser }) => {
        if (isMe(idUser)) return;
        if (!memberOf(idUser)) return setUnsure(true);
        changeMember(idGroup, idUser, { isOnline: true });
        if (greeted.includes(idUser)) return;
        setGreeted((others) => [...others, idUser]);
        if (isInFront) say(line.send, 'Connect');
      }),
      [`groupDisconnect-${idGroup}`]: hear(Who, ({ idUser }) => {
        setGreeted((others) => others.filter((other) => other !== idUser));
        // The member may have been taken out of the group.
        if (isMe(idUser)) setUnsure(true);
        else changeMember(idGroup, idUser, { isOnline: false });
      }),
      [`groupMessage-${idGroup}`]: hear(Said, ({ idUser: message }) => {
        const { id, id_user } = message;
        const author = memberOf(id_user);
        if (author && !isMe(id_user)) {
          const { pseudo, profile_img: profileImg } = author;
          takeIn(idGroup, [{ ...message, pseudo, profileImg }]);
          // What the member has written elsewhere, only the service can tell.
        } else if (!chats.messagesOf(idGroup).some((known) => known.id === id)) {
          setUnsure(true);
        }
      }),
    },
  });

  const show = useEffectEvent((event: 'Connect' | 'Disconnect') => say(line.send, event));
  useEffect(() => {
    if (!isInFront) return;
    show('Connect');
    return () => show('Disconnect');
  }, [isInFront]);
}
