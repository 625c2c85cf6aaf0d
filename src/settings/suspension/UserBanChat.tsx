import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RoomChat } from '../../shared/chat/RoomChat';
import { RoomMessage, useRoom } from '../../shared/chat/useRoom';
import { session } from '../../shared/net/session';
import { id, list, record, text } from '../../shared/net/shapes';
import type { Send } from '../../shared/net/socket';
import { hear } from '../../shared/net/socket';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { UserBanChat as Texts } from './texts';

const path = '/app/users/usersBanChat.php';
const source = {
  page: {
    path,
    fields: { type: 'showMain' },
    /** Also why the member is in it. */
    shape: record({ dataMessages: list(RoomMessage), reason: text }),
    bare: true,
  },
  send: { path, fields: { type: 'sendMessage' } },
  event: 'ChatBan',
  said: 'chatMessage',
  date: '1s',
};
const Who = record({ idUser: id });

/** Suspended members write here with each other and with the team. */
export default function UserBanChat() {
  const texts = useTexts(Texts);
  const [present, setPresent] = useState<readonly string[]>([]);
  const announce = (send: Send, event: 'newConnection' | 'disconnectUser') =>
    send('ChatBan', { id: event, data: { idUser: session.idUserSession } });
  const room = useRoom(source, {
    onConnect(send) {
      announce(send, 'newConnection');
    },
    onClose: (send) => announce(send, 'disconnectUser'),
    events: {
      newConnection: hear(Who, ({ idUser }) => {
        if (present.includes(idUser)) return;
        setPresent((now) => [idUser, ...now.filter((each) => each !== idUser)]);
        // So that the newcomer learns of this member, too.
        announce(room.send, 'newConnection');
      }),
      disconnectUser: hear(Who, ({ idUser }) =>
        setPresent((now) => now.filter((each) => each !== idUser)),
      ),
    },
  });
  const reason = room.page.data?.reason;

  return (
    <RoomChat
      room={room}
      title={texts.banned}
      colors={['rgb(64, 0, 93)', 'rgb(150, 0, 90)']}
      right={
        present.length > 0 && (
          <Text size="counter" style={styles.present}>{`${present.length} ${texts.online}`}</Text>
        )
      }
      above={
        !!reason && (
          <Text color="quiet" style={styles.reason}>{`${texts.bannedFor} ${reason}`}</Text>
        )
      }
      quiet={{ icon: 'chat-outline', sticker: '👋', title: texts.quiet, text: texts.quietDesc }}
      label={texts.sendMsg}
      place="suspended"
    />
  );
}

const styles = StyleSheet.create({
  present: { paddingRight: 12 },
  reason: { paddingHorizontal: 16, paddingBottom: 8 },
});
