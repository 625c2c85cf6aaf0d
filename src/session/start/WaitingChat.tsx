import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { randomInt } from '../../shared/basics/chance';
import { session } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { id, number, record, text } from '../../shared/net/shapes';
import { hear } from '../../shared/net/socket';
import { useLine } from '../../shared/ask/useLine';
import { Input } from '../../shared/ui/Input';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { WindowMaintenance } from './texts';

const Message = record({ id, idUser: text, pseudo: text, message: text });
type Message = Read<typeof Message>;

const Presence = record({ idUser: id, status: number });

/** Members who wait for the service talk to each other here. */
export function WaitingChat() {
  const words = useTexts(WindowMaintenance);
  const colors = useColors();
  const [messages, setMessages] = useState<Message[]>([]);
  const [present, setPresent] = useState<string[]>([]);
  const [message, setMessage] = useState('');
  const { idUserSession: idUser } = session;
  const here = { data: { idUser, status: 1 } };

  const line = useLine({
    onConnect: (send) => send('setOnlineStatus', here),
    events: {
      MaintenanceChat: hear(Message, (received) =>
        setMessages((now) => [received, ...now.filter(({ id }) => id !== received.id)]),
      ),
      setOnlineStatus: hear(Presence, ({ idUser: other, status }) => {
        if (status !== 1) {
          setPresent((now) => now.filter((each) => each !== other));
        } else if (!present.includes(other)) {
          setPresent((now) => [...now.filter((each) => each !== other), other]);
          // So that the newcomer learns of this member too.
          line.send('setOnlineStatus', here);
        }
      }),
    },
    onClose: (send) => send('setOnlineStatus', { data: { idUser, status: 0 } }),
  });

  function say() {
    if (!message.trim()) return;
    const pseudo = session.pseudoUserSession;
    line.send('MaintenanceChat', { data: { id: randomInt(9_999_999), idUser, pseudo, message } });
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
        <FlatList
          inverted
          data={messages}
          keyExtractor={(each) => each.id}
          contentContainerStyle={styles.messages}
          renderItem={({ item }) => (
            <Text>
              <Text weight="bold">{item.pseudo}</Text> : {item.message}
            </Text>
          )}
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
  messages: { padding: 12, gap: 6 },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingLeft: 14 },
});
