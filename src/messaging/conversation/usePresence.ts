import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isResting, sendToAll } from '../../shared/ask/appSocket';
import { useLine } from '../../shared/ask/useLine';
import type { Send } from '../../shared/net/socket';
import { hear } from '../../shared/net/socket';
import { flag, id, record, textOrNull } from '../../shared/net/shapes';
import type { PrivateMessage } from '../../shared/state/conversations';
import { settings } from '../../platform/settings';
import { personalChannel } from '../records';
import { Heard } from './records';
import type { Talk } from './talk';

const Reaction = record({ id, emoji: textOrNull });

interface Listeners {
  /** The other member has come to this conversation. */
  onHere: () => void;
  onMessage: (message: PrivateMessage) => void;
  /** A message was taken away: by who wrote it, or by the team. */
  onDeleted: (idMessage: string) => void;
  onReaction: (idMessage: string, emoji: string | null) => void;
  /** The connection is there, or gone. */
  onLine: (on: boolean) => void;
}

/** What the two do in their conversation right now, each on a line of their own. */
export function usePresence(talk: Talk, inFront: boolean, listeners: Listeners) {
  const { own, other } = talk;
  const [isHere, setHere] = useState(false);
  const [isWriting, setWriting] = useState(false);
  const said = useRef({ isHere: false, writes: false });
  /** What was heard last: it may not be drawn yet. */
  const hears = useRef(false);
  // Those who run the service are never seen.
  const isUnseen = talk.staffKey !== null || settings.superAdminUsers.includes(own);

  /** To the other member's screen. */
  const emit = (send: Send, event: string, sign: string, status: unknown) =>
    send(event, { id: `${own}-${other}.${sign}`, status });
  /** To their list of conversations, whatever they look at. */
  const tell = (send: Send, news: object) =>
    send('MessageConversation', { idUser: own, idElseUser: other, ...news });

  function sayWriting(send: Send, writes: boolean) {
    if (said.current.writes === writes) return;
    said.current.writes = writes;
    emit(send, 'onWriting', 'onWriting', writes);
    tell(send, { type: 'typing', typing: Number(writes) });
  }

  function hearHere(here: boolean) {
    hears.current = here;
    setHere(here);
    if (!here) setWriting(false);
  }

  function say(send: Send, here: boolean) {
    if (!here) sayWriting(send, false);
    if (isUnseen || said.current.isHere === here) return;
    said.current.isHere = here;
    emit(send, 'convEnabled', 'isConvEnabled', here);
    tell(send, { type: 'onConv', onConvStatus: Number(here) });
  }

  const line = useLine({
    page: 'MessagesContent',
    extras: () => ({ idUser: own }),
    proof: () => (talk.staffKey ? { idUserSession: own, adminTOKEN: talk.staffKey } : {}),
    onConnect(send) {
      said.current = { isHere: false, writes: false };
      if (inFront) {
        // Whoever hasn't noticed that the line was lost wouldn't answer.
        if (!isUnseen) emit(send, 'convEnabled', 'isConvEnabled', false);
        say(send, true);
      }
      listeners.onLine(true);
    },
    onDisconnect() {
      hearHere(false);
      listeners.onLine(false);
    },
    onClose: (send) => say(send, false),
    onEvent(event, payload) {
      const here = event === `${other}-${own}.isConvEnabled` ? flag(payload) : undefined;
      if (here === undefined) return;
      // Who comes learns that the member is here already.
      if (here && !hears.current && inFront && !isUnseen) {
        emit(line.send, 'convEnabled', 'isConvEnabled', true);
      }
      hearHere(here);
      if (here) listeners.onHere();
    },
    events: Object.fromEntries([
      [
        personalChannel(own),
        hear(Heard, (said) => {
          if (said.idUser !== other) return;
          if (said.type === 'deleted') return listeners.onDeleted(said.idContent);
          // They may write the next one already: that they have stopped they say themselves.
          if (said.dataMessage.id_expediteur === other) listeners.onMessage(said.dataMessage);
        }),
      ],
      [`${other}-${own}.onWriting`, hear(flag, setWriting)],
      [`${other}-${own}.emoji`, hear(Reaction, ({ id, emoji }) => listeners.onReaction(id, emoji))],
    ]),
  });

  /**
   * The app's own line: what waits there outlives the conversation. This one holds in the background too, and
   * staff speak for the service by it alone.
   */
  const outliving = () => (talk.staffKey || isResting() ? line.send : sendToAll);

  const show = useEffectEvent((here: boolean) => say(line.send, here));
  useEffect(() => show(inFront), [inFront]);

  return {
    /** The other member looks at this conversation. */
    isHere,
    isWriting,
    /** The letter is painted first. */
    tellWriting: (writes: boolean) => void setTimeout(() => sayWriting(line.send, writes)),
    tellReaction: (idMessage: string, emoji: string | null) =>
      emit(outliving(), 'emojiReact', 'emoji', { id: idMessage, emoji }),
    tellMessage: (dataMessage: object) => tell(outliving(), { type: 'message', dataMessage }),
  };
}
