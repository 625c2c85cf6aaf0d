import type { ComponentType } from 'react';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ChatRow } from '../../../shared/chat/ChatRow';
import { chatLooks } from '../../../shared/chat/looks';
import { Reaction } from '../../../shared/chat/Reaction';
import { SendingBar } from '../../../shared/media/SendingBar';
import { pushScreen } from '../../../shared/open/navigation';
import type { PrivateMessage } from '../../../shared/state/conversations';
import { Box, Tap, Words } from '../../../shared/ui/Light';
import { Sign } from '../../../shared/ui/Sign';
import { Spinner } from '../../../shared/ui/Spinner';
import { useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { isOwn, useAround } from '../around';
import { underWay } from '../send';
import { MessagesContent } from '../texts';
import type { BodyProps } from './body';
import { CallCard, Content, DuelCard, Profile } from './Cards';
import { LivePhoto } from './LivePhoto';
import { Film, Picture, Voice } from './Media';
import { Said } from './Said';

/** What each kind of message shows. A kind that the app doesn't know yet shows nothing. */
const kinds: Partial<Record<string, { Body: ComponentType<BodyProps>; isDated?: true }>> = {
  text: { Body: Said, isDated: true },
  audio: { Body: Voice, isDated: true },
  image: { Body: Picture },
  gif: { Body: Picture },
  video: { Body: Film },
  content: { Body: Content },
  profile: { Body: Profile },
  live_photo: { Body: LivePhoto },
  call: { Body: CallCard },
  poll_duo: { Body: DuelCard },
};

interface MessageProps {
  message: PrivateMessage;
  /** It has come while the member looks. */
  enters?: boolean;
  isNewest?: boolean;
  /** The last one that the other member has seen. */
  isSeen?: boolean;
}

export function Message({ message, enters, isNewest, isSeen }: MessageProps) {
  const around = useAround();
  const texts = useTexts(MessagesContent);
  const colors = useColors();
  const looks = chatLooks(colors);
  const [isDated, setDated] = useState(false);
  const kind = kinds[message.type];
  if (!kind) return null;

  const { talk, picture, showOptions, showFailure } = around;
  const own = isOwn(around, message);
  const { status } = message;
  const isLost = status === 'refused' || status === 'unanswered';
  const fail = () => showFailure(message);
  const showsLabel = kind.isDated && status === 'sent' && (isDated || isNewest || isSeen);

  return (
    <ChatRow
      own={own}
      enters={enters}
      face={
        own
          ? undefined
          : {
              picture,
              pseudo: talk.pseudo,
              onPress: () => pushScreen('Profile', { id: talk.other }),
            }
      }
      label={
        showsLabel && (
          <Words style={[isSeen ? looks.seen : looks.label, styles.label]}>
            {isSeen ? texts.seen : message.date}
          </Words>
        )
      }
    >
      <Box style={styles.line}>
        {status === 'waiting' && <Spinner size={16} color={colors.loader} style={styles.spinner} />}
        {isLost && (
          <Tap label={texts.notSent} slop={14} onPress={fail}>
            <Sign name="alert-circle" style={[styles.mark, { color: colors.danger }]} />
          </Tap>
        )}
        <Box style={styles.body}>
          <kind.Body
            message={message}
            own={own}
            onPress={isLost ? fail : kind.isDated && (() => setDated(!isDated))}
            onHold={status === 'waiting' ? undefined : isLost ? fail : () => showOptions(message)}
          />
          <Reaction emoji={message.emoji} />
          {status === 'waiting' && message.file && <Progress tempID={message.tempID} />}
        </Box>
      </Box>
    </ChatRow>
  );
}

/** Of a file on its way, which may be stopped. */
function Progress({ tempID }: Pick<PrivateMessage, 'tempID'>) {
  const sending = underWay.useValue(String(tempID));
  return sending && <SendingBar sending={sending} style={styles.progress} />;
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 1 },
  spinner: { marginVertical: 0 },
  mark: { fontSize: 18, lineHeight: 18 },
  body: { flexShrink: 1 },
  progress: { width: 200, alignSelf: 'flex-end' },
  label: { marginTop: 5 },
});
