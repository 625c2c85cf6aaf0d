import type { ComponentType } from 'react';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ChatRow } from '../../../shared/chat/ChatRow';
import { Delivery, isLost } from '../../../shared/chat/Delivery';
import { chatLooks } from '../../../shared/chat/looks';
import { Reaction } from '../../../shared/chat/Reaction';
import type { PrivateMessage } from '../../../shared/state/conversations';
import { Words } from '../../../shared/ui/Light';
import { useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { isOwn, useAround } from '../around';
import { MessagesContent } from '../texts';
import type { BodyProps } from './body';
import { CallCard, Content, DuelCard, Profile } from './Cards';
import { LivePhoto } from './LivePhoto';
import { Film, Picture, Voice } from './Media';
import { Said } from './Said';

/** What each kind of message shows. A kind that the app doesn't know yet shows nothing. */
const kinds = new Map(
  Object.entries<{ Body: ComponentType<BodyProps>; isDated?: true }>({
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
  }),
);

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
  const looks = chatLooks(useColors());
  const [isDated, setDated] = useState(false);
  const kind = kinds.get(message.type);
  if (!kind) return null;

  const { talk, picture, showOptions, showFailure } = around;
  const own = isOwn(around, message);
  const { status } = message;
  const hasFailed = isLost(message);
  const fail = () => showFailure(message);
  const showsLabel = kind.isDated && status === 'sent' && (isDated || isNewest || isSeen);

  return (
    <ChatRow
      own={own}
      enters={enters}
      writer={own ? undefined : { id: talk.other, pseudo: talk.pseudo, picture }}
      label={
        showsLabel && (
          <Words style={[isSeen ? looks.seen : looks.label, styles.label]}>
            {isSeen ? texts.seen : message.date}
          </Words>
        )
      }
    >
      <Delivery message={message} onFailure={fail}>
        <kind.Body
          message={message}
          own={own}
          onPress={hasFailed ? fail : kind.isDated && (() => setDated(!isDated))}
          onHold={status === 'waiting' ? undefined : hasFailed ? fail : () => showOptions(message)}
        />
        <Reaction emoji={message.emoji} />
      </Delivery>
    </ChatRow>
  );
}

const styles = StyleSheet.create({ label: { marginTop: 5 } });
