import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { randomInt } from '../../shared/basics/chance';
import { ChatRow } from '../../shared/chat/ChatRow';
import { WritingDots } from '../../shared/chat/WritingDots';
import { pushScreen } from '../../shared/open/navigation';
import type { PrivateMessage } from '../../shared/state/conversations';
import { hasGrade } from '../../shared/state/grades';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { isOwn, useAround } from './around';
import { MessagesContent } from './texts';

interface BelowProps {
  newest: PrivateMessage | undefined;
  isWriting: boolean;
}

/** Under the newest message: that an answer is being written, or how to learn that it was seen. */
export function Below({ newest, isWriting }: BelowProps) {
  const texts = useTexts(MessagesContent);
  const around = useAround();
  const { pseudo, other } = around.talk;
  // Not each time: it would only be in the way.
  const [canShowSeenMsg] = useState(() => randomInt(101) <= 30);
  const isGraded = useStore(hasGrade);

  if (isWriting) {
    return (
      <ChatRow own={false} writer={{ id: other, pseudo, picture: around.picture }}>
        <WritingDots label={`${pseudo} ${texts.writes}`} />
      </ChatRow>
    );
  }
  const invites =
    canShowSeenMsg &&
    !isGraded &&
    newest?.type === 'text' &&
    newest.date !== '1s' &&
    isOwn(around, newest);
  if (!invites) return null;
  return (
    <Touchable onPress={() => pushScreen('Badges', {})} style={styles.place}>
      <Gradient colors={['rgb(140,29,91)', 'rgb(231,125,21)']} angle={90} style={styles.pill}>
        <Icon name="eye" size={18} color="white" />
        <Text size="username" weight="semi" style={styles.words}>
          {`${texts.discoverSeen1} ${pseudo} ${texts.discoverSeen2}`}
        </Text>
      </Gradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'flex-end', maxWidth: '84%', marginRight: 17, marginBottom: 17 },
  pill: { ...inRow(8), minHeight: 40, paddingVertical: 8, paddingHorizontal: 14, borderRadius: 20 },
  words: { flexShrink: 1, color: 'white' },
});
