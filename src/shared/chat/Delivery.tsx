import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SendingBar } from '../media/SendingBar';
import type { ChatMessage } from '../state/mergeMessages';
import { inRow } from '../ui/inRow';
import { Box, Tap } from '../ui/Light';
import { Sign } from '../ui/Sign';
import { Spinner } from '../ui/Spinner';
import { useColors } from '../ui/theme';
import { useTexts } from '../words/texts';
import { underWay } from './outbox';
import { Chat } from './texts';

interface DeliveryProps {
  message: ChatMessage;
  /** For one that wasn't sent. */
  onFailure: () => void;
  children: ReactNode;
}

/** Around what a message says: that it is on its way, how far its file has come, or that it failed. */
export function Delivery({ message, onFailure, children }: DeliveryProps) {
  const { notSent } = useTexts(Chat);
  const colors = useColors();
  const { status, file, tempID } = message;
  return (
    <Box style={styles.line}>
      {status === 'waiting' && <Spinner size={16} color={colors.loader} style={styles.spinner} />}
      {isLost(message) && (
        <Tap label={notSent} slop={14} onPress={onFailure}>
          <Sign name="alert-circle" style={[styles.mark, { color: colors.danger }]} />
        </Tap>
      )}
      <Box style={styles.body}>
        {children}
        {status === 'waiting' && file && <Progress tempID={tempID} />}
      </Box>
    </Box>
  );
}

export function isLost({ status }: ChatMessage): boolean {
  return status === 'refused' || status === 'unanswered';
}

/** Of a file on its way, which may be stopped. */
function Progress({ tempID }: Pick<ChatMessage, 'tempID'>) {
  const sending = underWay.useValue(String(tempID));
  return sending && <SendingBar sending={sending} style={styles.progress} />;
}

const styles = StyleSheet.create({
  // A quoted line that is too long is cut, and doesn't widen what it stands in.
  line: { ...inRow(8), flexShrink: 1, maxWidth: '100%' },
  spinner: { marginVertical: 0 },
  mark: { fontSize: 18, lineHeight: 18 },
  body: { flexShrink: 1 },
  progress: { width: 200, alignSelf: 'flex-end' },
});
