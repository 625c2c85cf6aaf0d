import { StyleSheet, View } from 'react-native';
import { randomInt } from '../../shared/basics/chance';
import { session } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { changed, id, number, record, text } from '../../shared/net/shapes';
import type { LineEvent, Step } from '../../shared/ask/useParty';
import { heard } from '../../shared/ask/heard';
import { useParty } from '../../shared/ask/useParty';
import { Lines } from '../../shared/chat/Lines';
import { useUnsentText } from '../../shared/media/unsent';
import { Input } from '../../shared/ui/Input';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { WindowMaintenance } from './texts';

const Message = record({ id, idUser: text, pseudo: text, message: text });
const Said = heard('said', Message);
const Seen = changed(record({ idUser: id, status: number }), ({ idUser, status }) => ({
  type: status === 1 ? ('came' as const) : ('left' as const),
  idUser,
}));

interface Chat {
  /** The newest first. */
  messages: readonly Read<typeof Message>[];
  /** Who else is here. */
  present: readonly string[];
}

type Event = Read<typeof Said | typeof Seen> | { type: 'says'; id: number; message: string };

function step(chat: Chat, event: Event | LineEvent): Step<Chat, Event> {
  const { idUserSession: idUser, pseudoUserSession: pseudo } = session;
  const status = (status: 0 | 1) => ({
    send: 'setOnlineStatus',
    data: { idUser, status },
  });
  switch (event.type) {
    case 'connected':
      return [chat, status(1)];
    case 'said':
      return [{ ...chat, messages: [event, ...chat.messages.filter(({ id }) => id !== event.id)] }];
    case 'came':
      if (chat.present.includes(event.idUser)) return [chat];
      // So that the newcomer learns of this member too.
      return [{ ...chat, present: [...chat.present, event.idUser] }, status(1)];
    case 'left':
      return [{ ...chat, present: chat.present.filter((each) => each !== event.idUser) }];
    case 'says': {
      const { id, message } = event;
      return [chat, { send: 'MaintenanceChat', data: { id, idUser, pseudo, message } }];
    }
    case 'closed':
      return [chat, status(0)];
    default:
      return [chat];
  }
}

/** Members who wait for the service talk to each other here. */
export function WaitingChat() {
  const words = useTexts(WindowMaintenance);
  const colors = useColors();
  const [message, setMessage] = useUnsentText('waiting chat');
  const [{ messages, present }, tell] = useParty({
    start: { messages: [], present: [] } as Chat,
    step,
    hears: { MaintenanceChat: Said, setOnlineStatus: Seen },
    // The service is closed: all who wait for it would tell it at once.
    reportsAs: null,
  });

  function say() {
    if (!message.trim()) return;
    tell({ type: 'says', id: randomInt(9_999_999), message });
    setMessage('');
  }

  return (
    <View
      style={[styles.chat, { borderColor: colors.borderColor, boxShadow: colors.raisedShadow }]}
    >
      <View style={[styles.heading, { borderBottomColor: colors.borderColor }]}>
        <Text size="heading">{words.waitingChat}</Text>
        {present.length > 0 && (
          <Text size="counter" color="online">
            {present.length} {words.online}
          </Text>
        )}
      </View>
      {messages.length === 0 ? (
        <View style={styles.quiet}>
          <Text center color="quiet">
            {words.quiet}
          </Text>
        </View>
      ) : (
        <Lines
          lines={messages}
          keyOf={({ id }) => id}
          draw={drawn}
          style={styles.lines}
          spacing={styles.messages}
        />
      )}
      <View style={[styles.bar, { backgroundColor: colors.borderColor }]}>
        <Input
          label={words.msg}
          value={message}
          onChangeText={setMessage}
          onSubmitEditing={say}
          returnKeyType="send"
        />
        {message.trim() !== '' && (
          <RoundButton icon="send" label={words.msg} color={colors.link} onPress={say} />
        )}
      </View>
    </View>
  );
}

const drawn = ({ pseudo, message }: Read<typeof Message>) => (
  <Text>
    <Text weight="bold">{pseudo}</Text> : {message}
  </Text>
);

const styles = StyleSheet.create({
  chat: { flex: 1, minHeight: 210, borderWidth: 1, borderRadius: 15, overflow: 'hidden' },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    borderBottomWidth: 1,
  },
  quiet: { flex: 1, justifyContent: 'center', padding: 24 },
  lines: { flex: 1 },
  messages: { padding: 12, gap: 6 },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingLeft: 14 },
});
