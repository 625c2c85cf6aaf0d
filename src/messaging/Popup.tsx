import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenInFront } from '../shared/open/useInFront';
import type { DataConversation } from '../shared/state/messages';
import { dispatch, useStore } from '../shared/state/store';
import { Above } from '../shared/ui/Above';
import { Button } from '../shared/ui/Button';
import { Face } from '../shared/ui/Face';
import { inRow } from '../shared/ui/inRow';
import { Motion } from '../shared/ui/Motion';
import { RoundButton } from '../shared/ui/RoundButton';
import { Text } from '../shared/ui/Text';
import { useColors } from '../shared/ui/theme';
import { useNarrow } from '../shared/ui/useNarrow';
import { Main } from '../shared/words/common';
import { useTexts } from '../shared/words/texts';
import { openConversation } from './list/open';
import { Messages } from './list/texts';

const stays = 7000;
/** From one banner of somebody to their next: it lies over the way back, and over the one to block them. */
const rests = 30_000;

/** Says over any screen that somebody has written, and leads to the answer. */
export default function Popup() {
  const received = useStore((state) => state.messages.messageReceived);
  const mayShow = useStore((state) => state.mainReducer.canShowAds);
  const talks = useScreenInFront() === 'MessagesContent';
  const rings = useStore((state) => state.callReducer.callData?.statusCall === 'called');
  const [latest, setLatest] = useState(received);
  const [shown, show] = useState<DataConversation | null>(null);
  /** Who was announced lately. */
  const [announced, setAnnounced] = useState<readonly string[]>([]);

  if (received !== latest) {
    setLatest(received);
    // What comes while one stands there, or during a game, is told by the badge alone.
    if (!received) show(null);
    else if (!shown && mayShow && !talks && !announced.includes(received.idElseUser)) {
      show(received);
      setAnnounced([...announced, received.idElseUser]);
    }
  }
  // There it would offer a second way to answer, and afterwards it is no news.
  if (shown && talks) show(null);
  useEffect(() => {
    if (!shown) return;
    // Each for themselves: who comes meanwhile makes nobody's rest longer.
    const isOther = (id: string) => id !== shown.idElseUser;
    setTimeout(() => setAnnounced((now) => now.filter(isOther)), rests);
    const end = setTimeout(() => {
      dispatch({ type: 'SET_NEW_MESSAGE_RECEIVED_POPUP', value: null });
      show(null);
    }, stays);
    return () => clearTimeout(end);
  }, [shown]);

  if (!shown?.pseudoUser || rings) return null;
  return (
    <Above>
      <Banner conversation={shown} onClose={() => show(null)} />
    </Above>
  );
}

interface BannerProps {
  conversation: DataConversation;
  onClose: () => void;
}

function Banner({ conversation, onClose }: BannerProps) {
  const texts = useTexts(Messages);
  const main = useTexts(Main);
  const colors = useColors();
  const { top } = useSafeAreaInsets();
  const isNarrow = useNarrow();
  const { idElseUser: id, pseudoUser: pseudo, profile_img, type } = conversation;
  return (
    <View style={[styles.place, { top: top + 8 }]}>
      <Motion
        role="status"
        motion="drop"
        style={[
          styles.banner,
          { backgroundColor: colors.backgroundColorModal, boxShadow: colors.dialogShadow },
        ]}
      >
        {/* The words say who it is, and need the room. */}
        {!isNarrow && <Face picture={profile_img} size={38} />}
        <Text size="option" numberOfLines={3} maxFontSizeMultiplier={1.2} style={styles.words}>
          <Text size="option" maxFontSizeMultiplier={1.2} color="mainTextColor">
            {pseudo}
          </Text>
          {` ${type === 'call' ? texts.calledYou : texts.sentMessage}`}
        </Text>
        <Button
          small
          label={texts.answer}
          onPress={() => {
            onClose();
            openConversation({ id, pseudo, profile_img });
          }}
        />
        <RoundButton icon="close" label={main.close} size={20} onPress={onClose} />
      </Motion>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 12,
    right: 12,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  banner: {
    ...inRow(10),
    width: '100%',
    maxWidth: 480,
    minHeight: 62,
    paddingVertical: 8,
    paddingLeft: 12,
    borderRadius: 20,
  },
  words: { flex: 1 },
});
