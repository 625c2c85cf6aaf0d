import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackKey } from '../../platform/useBackKey';
import { useUnsentText } from '../media/unsent';
import { isMe } from '../net/session';
import { Face } from '../ui/Face';
import { Input } from '../ui/Input';
import { inRow } from '../ui/inRow';
import { keepsKeyboard } from '../ui/keepsKeyboard';
import { KeyboardSpace } from '../ui/KeyboardSpace';
import { Motion } from '../ui/Motion';
import { Icon } from '../ui/pictures/Icon';
import { RoundButton } from '../ui/RoundButton';
import { Squeeze } from '../ui/Squeeze';
import { Text } from '../ui/Text';
import { Touchable } from '../ui/Touchable';
import { useHeard } from '../ui/useHeard';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { Lines } from './Lines';
import { PartyChat as texts } from './texts';

interface Line {
  key: number;
  idUser: string;
  pseudo: string;
  profileImg: string;
  message: string;
}

interface PartyChatProps {
  /** The newest first. */
  chat: { messages: readonly Line[]; unread: number };
  tell: (event: { type: 'reads'; isOpen: boolean } | { type: 'says'; message: string }) => void;
  /** Names the party: what isn't sent waits there while the chat is closed. */
  place: string;
  /** For those who watch. */
  readOnly?: boolean;
}

const said = ({ pseudo, message }: Line) => `${pseudo}, ${message}`;

/** Opens the chat, and tells how much of it is unread. Who listens to the screen hears what the others say. */
export function ChatButton({
  chat: { messages, unread },
  tell,
}: Pick<PartyChatProps, 'chat' | 'tell'>) {
  const { chat } = useTexts(texts);
  const [newest] = messages;
  useHeard(unread, () => unread > 0 && newest && said(newest));
  return (
    <Squeeze
      accessibilityLabel={unread ? `${chat}, ${unread}` : chat}
      onPress={() => tell({ type: 'reads', isOpen: true })}
      style={styles.open}
    >
      <Icon name="message-text" size={24} color="white" />
      {unread > 0 && (
        <Motion key={unread} motion="grow" style={styles.unread}>
          <Text size="name" center color="white">
            {unread}
          </Text>
        </Motion>
      )}
    </Squeeze>
  );
}

/** What players say to each other, over the party that goes on below. */
export function PartyChat({ chat: { messages }, tell, place, readOnly }: PartyChatProps) {
  const { reduce, send } = useTexts(Main);
  const { chat, message } = useTexts(texts);
  const { top, bottom } = useSafeAreaInsets();
  const [typed, type] = useUnsentText(`party ${place}`);
  const [newest] = messages;
  useHeard(newest?.key, () => newest && !isMe(newest.idUser) && said(newest));
  const close = () => tell({ type: 'reads', isOpen: false });
  useBackKey(close, useIsFocused());

  function say() {
    tell({ type: 'says', message: typed });
    type('');
  }

  return (
    <Motion motion="fade" role="dialog" aria-label={chat} style={styles.veil}>
      <KeyboardSpace style={[styles.body, { paddingTop: top, paddingBottom: Math.max(bottom, 8) }]}>
        <Touchable onPress={close} style={styles.reduce}>
          <Text size="button">{reduce}</Text>
          <Icon name="chevron-down" size={24} color="white" />
        </Touchable>
        <Lines
          lines={messages}
          keyOf={({ key }) => String(key)}
          draw={drawn}
          style={styles.body}
          spacing={styles.lines}
        />
        {!readOnly && (
          <View style={styles.bar}>
            <Input
              autoFocus
              label={message}
              placeholderTextColor="rgb(104,98,112)"
              value={typed}
              onChangeText={type}
              onSubmitEditing={say}
              submitBehavior="submit"
              // What the browser goes by.
              blurOnSubmit={false}
              returnKeyType="send"
              style={styles.input}
            />
            <View {...keepsKeyboard}>
              <RoundButton
                icon="send"
                label={send}
                color="rgb(152,0,122)"
                disabled={!typed.trim()}
                onPress={say}
              />
            </View>
          </View>
        )}
      </KeyboardSpace>
    </Motion>
  );
}

const drawn = ({ pseudo, profileImg, message }: Line) => (
  <View style={styles.line}>
    <Face picture={profileImg} size={40} />
    <View style={styles.said}>
      <Text size="name" numberOfLines={1}>
        {pseudo}
      </Text>
      <Text numberOfLines={12}>{message}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  open: { ...inRow(8), justifyContent: 'center', minWidth: 44, height: 44, paddingHorizontal: 10 },
  unread: {
    minWidth: 22,
    paddingHorizontal: 6,
    borderRadius: 11,
    backgroundColor: 'rgb(214,28,60)',
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,.7)' } as object,
  body: { flex: 1 },
  reduce: {
    ...inRow(6),
    justifyContent: 'center',
    minHeight: 56,
    // Over what stands at the top of the game.
    backgroundColor: 'rgba(0,0,0,.8)',
  },
  lines: { gap: 14, padding: 16 },
  line: { flexDirection: 'row', gap: 10 },
  said: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    marginHorizontal: 12,
    paddingLeft: 18,
    borderRadius: 24,
    backgroundColor: 'white',
  },
  input: { color: 'rgb(40,30,48)' },
});
