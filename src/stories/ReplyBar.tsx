import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../platform/Gradient';
import { storyReactions } from '../shared/basics/reactions';
import { SendingBar } from '../shared/media/SendingBar';
import { inRow } from '../shared/ui/inRow';
import { Main } from '../shared/words/common';
import { Input } from '../shared/ui/Input';
import { KeyboardSpace } from '../shared/ui/KeyboardSpace';
import { Moving } from '../shared/ui/Moving';
import { Glyph } from '../shared/ui/pictures/Glyph';
import { RoundButton } from '../shared/ui/RoundButton';
import { useTexts } from '../shared/words/texts';
import { sendReply, useReply } from './reply';
import { usePageEdges } from './StoryPage';
import { StoriesShow } from './texts';

interface ReplyBarProps {
  idStory: string;
  author: string;
  /** A sentence has been sent with the button: the member is done here. */
  onSaid: () => void;
}

/** Answers a story by a message to its author: in words, or by one of six reactions. */
export function ReplyBar({ idStory, author, onSaid }: ReplyBarProps) {
  const texts = useTexts(StoriesShow);
  const main = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const { x, y } = usePageEdges();
  // What wasn't sent doesn't go to another story.
  const reply = useReply(idStory);
  const { text: message, sending } = reply.message;
  const [isOpen, setOpen] = useState(false);
  const isEmpty = message.trim() === '';

  const say = async (words: string) =>
    !sending && (await sendReply(reply, { idStory, author, words }));

  async function send() {
    if (!isEmpty) await say(message);
  }

  async function react(reaction: string) {
    if (await say(reaction)) setOpen(false);
  }

  return (
    <View style={[styles.place, { left: x, right: x }]}>
      <Gradient colors={shade} style={[styles.shade, { bottom: y }]} />
      <KeyboardSpace style={styles.space}>
        <Moving
          over={250}
          pace="springy"
          aria-hidden={!isOpen}
          style={[
            styles.panel,
            isOpen
              ? { opacity: 1, transform: [{ translateY: 0 }] }
              : { opacity: 0, transform: [{ translateY: 390 }], pointerEvents: 'none' },
          ]}
        >
          {Object.entries(storyReactions).map(([reaction, emoji]) => (
            <RoundButton
              key={reaction}
              icon={<Glyph emoji text={emoji} size={30} />}
              label={texts[reaction as keyof typeof storyReactions]}
              disabled={!isOpen}
              onPress={() => void react(reaction)}
              style={styles.reaction}
            />
          ))}
        </Moving>
        <SendingBar sending={sending} color="white" style={styles.sending} />
        <View style={[styles.bar, { paddingBottom: Math.max(bottom, y + 10) }]}>
          <View style={styles.field}>
            <Input
              label={texts.answer}
              value={message}
              editable={!sending}
              onChangeText={(text) => reply.change({ text })}
              placeholderTextColor="rgba(255,255,255,.75)"
              returnKeyType="send"
              submitBehavior="submit"
              onSubmitEditing={() => void send()}
              style={styles.input}
            />
          </View>
          {sending || !isEmpty ? (
            <RoundButton
              icon="send"
              label={main.send}
              ground="gradient"
              size={20}
              busy={!!sending}
              onPress={() => {
                void send();
                onSaid();
                Keyboard.dismiss();
              }}
            />
          ) : (
            <RoundButton
              icon={isOpen ? 'chevron-down' : 'heart-outline'}
              label={texts.reactions}
              color="white"
              size={28}
              selected={isOpen}
              onPress={() => setOpen(!isOpen)}
            />
          )}
        </View>
      </KeyboardSpace>
    </View>
  );
}

const shade = ['rgba(26,6,36,0)', 'rgba(26,6,36,.62)'] as const;

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 150,
    borderBottomLeftRadius: 15,
    borderBottomRightRadius: 15,
    pointerEvents: 'none',
  },
  space: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  panel: {
    alignSelf: 'flex-end',
    gap: 2,
    marginRight: 10,
    marginBottom: 8,
    paddingVertical: 6,
    borderRadius: 26,
    backgroundColor: 'rgba(0,0,0,.55)',
  },
  reaction: { width: 52, height: 48 },
  bar: { ...inRow(6), paddingTop: 10, paddingLeft: 14, paddingRight: 10 },
  sending: { paddingLeft: 20, paddingRight: 10 },
  field: {
    flex: 1,
    height: 46,
    paddingHorizontal: 18,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,.4)',
    borderRadius: 23,
    backgroundColor: 'rgba(20,4,30,.56)',
  },
  input: { color: 'white' },
});
