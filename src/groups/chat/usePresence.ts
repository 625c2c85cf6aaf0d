import { useEffect, useEffectEvent, useState } from 'react';
import { useLine } from '../../shared/ask/useLine';
import { useSure } from '../../shared/ask/useSure';
import { isMe, session } from '../../shared/net/session';
import { id, record } from '../../shared/net/shapes';
import type { Send } from '../../shared/net/socket';
import { hear } from '../../shared/net/socket';
import { useReturn } from '../../shared/open/useInFront';
import type { GroupInfo } from '../records';
import { GroupMessage } from '../records';
import { changeMember, chats, takeIn } from '../state';
import { reloadChat, reloadMessages } from '../useGroup';

const Who = record({ idUser: id });
const Said = record({ idUser: GroupMessage });

/**
 * Who looks at the chat, and what they write, while it happens. What comes from somebody who isn't known
 * to belong to it isn't believed: the service is asked instead.
 */
export function usePresence(group: GroupInfo, isInFront: boolean, asStaff: boolean): void {
  const { id: idGroup, nbMembers } = group;
  /** Those who have been answered: they know that the member is here. */
  const [greeted, setGreeted] = useState<readonly string[]>([]);

  const say = (send: Send, event: 'Connect' | 'Disconnect') =>
    send(`Group${event}`, {
      id: `group${event}-${idGroup}`,
      data: { idUser: session.idUserSession },
    });
  const memberOf = (idUser: string) => nbMembers.find((member) => member.id === idUser);

  const sure = useSure({
    ask: (wanted) => (wanted === 'all' ? reloadChat : reloadMessages)(idGroup, asStaff),
    isInFront,
    // Who writes hands it on to the others, and may lose their line before; who deletes tells nobody.
    quiet: 30_000,
  });
  useReturn(() => sure.want('all'));

  const line = useLine({
    reportsAs: 'GroupHome',
    rests: true,
    onConnect(send) {
      if (isInFront) say(send, 'Connect');
      sure.line(true);
    },
    onDisconnect: () => sure.line(false),
    onClose: (send) => say(send, 'Disconnect'),
    events: {
      [`groupConnect-${idGroup}`]: hear(Who, ({ idUser }) => {
        if (isMe(idUser)) return;
        if (!memberOf(idUser)) return sure.want('all');
        changeMember(idGroup, idUser, { isOnline: true });
        if (greeted.includes(idUser)) return;
        setGreeted((others) => [...others, idUser]);
        if (isInFront) say(line.send, 'Connect');
      }),
      [`groupDisconnect-${idGroup}`]: hear(Who, ({ idUser }) => {
        setGreeted((others) => others.filter((other) => other !== idUser));
        // The member may have been taken out of the group.
        if (isMe(idUser)) sure.want('all');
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
          sure.want('all');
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
