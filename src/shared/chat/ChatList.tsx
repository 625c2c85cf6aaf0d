import type { ReactElement, Ref } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LongList } from '../lists/LongList';
import type { ListHandle } from '../lists/LongList.types';
import type { ChatMessage } from '../state/mergeMessages';
import { Spinner } from '../ui/Spinner';
import { useColors } from '../ui/theme';

interface ChatListProps<Message extends ChatMessage> {
  /** Newest first. */
  messages: readonly Message[];
  /** `enters`: it has come while the list is looked at. */
  children: (message: Message, enters: boolean) => ReactElement | null;
  /** Below the newest message. */
  below?: ReactElement | null;
  /** The reader comes near the oldest one. */
  onOlder?: () => void;
  loadingOlder?: boolean;
  ref?: Ref<ListHandle>;
}

/** The messages of a chat: it opens at the newest one, at the bottom, and grows upward. */
export function ChatList<Message extends ChatMessage>({
  messages,
  children,
  below,
  onOlder = () => {},
  loadingOlder,
  ref,
}: ChatListProps<Message>) {
  const { loader } = useColors();
  const [openedAt] = useState(() => messages[0] && keyOf(messages[0]));
  return (
    <LongList
      ref={ref}
      upward
      rows={messages as Message[]}
      keyOf={keyOf}
      draw={(message, place) =>
        children(message, place === 0 && openedAt !== undefined && keyOf(message) !== openedAt)
      }
      header={below}
      nothing={<View />}
      footer={<View style={styles.end}>{loadingOlder && <Spinner color={loader} />}</View>}
      room={8}
      onEnd={onOlder}
      threshold={3}
    />
  );
}

/** The same before and after the service has taken it. */
function keyOf({ tempID, id }: ChatMessage): string {
  return tempID === null ? id : `new ${tempID}`;
}

const styles = StyleSheet.create({ end: { height: 48, paddingTop: 12 } });
