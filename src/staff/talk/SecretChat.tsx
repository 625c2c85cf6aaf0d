import { RoomChat } from '../../shared/chat/RoomChat';
import { RoomMessage, useRoom } from '../../shared/chat/useRoom';
import { list, record } from '../../shared/net/shapes';

const source = {
  page: {
    path: '/mobile/secretChatShow.php',
    shape: record({ dataMessages: list(RoomMessage) }),
    bare: true,
  },
  send: { path: '/mobile/secretChatActions.php', fields: { action: 'sendMessage' } },
  event: 'SecretChat',
  said: 'SecretChat',
  // "1s" would stand there for as long as the room is open.
  date: '',
};

/** The staff's own room. */
export default function SecretChat() {
  const room = useRoom(source);
  return (
    <RoomChat
      room={room}
      dated
      title="Chat secret"
      colors={['rgb(74, 34, 130)', 'rgb(124, 39, 140)']}
      quiet={{
        icon: 'chat-outline',
        sticker: '🤫',
        title: 'Ecris le premier message dans le chat secret !',
      }}
      label="Envoyer un message..."
      place="secret"
    />
  );
}
