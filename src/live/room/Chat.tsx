import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { Lines } from '../../shared/chat/Lines';
import { openSheet } from '../../shared/open/openSheet';
import type { CurrentLive, LiveMessage } from '../../shared/state/live';
import { useStore } from '../../shared/state/store';
import { Ground } from '../../shared/ui/Light';
import { Touchable } from '../../shared/ui/Touchable';
import { moderator } from '../protected';
import { Line } from './Line';

/** What the room writes, newest at the foot. */
export function Chat({ live: { dataMessages, messagePinned } }: { live: CurrentLive }) {
  const { height } = useWindowDimensions();
  return (
    <View>
      <Lines
        lines={dataMessages.filter(({ id }) => id !== messagePinned?.id)}
        keyOf={({ id }) => id}
        draw={drawn}
        style={{ height: Math.max(110, height / 5.5) }}
        spacing={styles.rows}
      />
      {messagePinned && <Row message={messagePinned} isPinned />}
    </View>
  );
}

const drawn = (message: LiveMessage) => <Row message={message} />;

/** What can be done with a message stands behind a touch. */
function Row({ message, isPinned }: { message: LiveMessage; isPinned?: boolean }) {
  const apart = useStore((state) => state.profileUpdate.allBlockedAndBlockerUsers);
  const { idUser, pseudo, type } = message;
  // Moderators only tell whom they have sent out. Whoever writes under that name can be reported.
  const isModerator = pseudo === moderator.pseudo && ['kick', 'expulse'].includes(type);
  const isStill = apart.includes(idUser) || isModerator;
  // Its picture can be pressed, too.
  const Frame = type === 'image' ? Ground : Touchable;
  return (
    <Frame
      onPress={isStill ? undefined : () => openSheet('modalOptionsLive', { message })}
      style={[styles.row, isPinned && styles.pinned]}
    >
      <Line message={message} isPinned={isPinned} />
    </Frame>
  );
}

const styles = StyleSheet.create({
  rows: { paddingVertical: 4 },
  row: { paddingVertical: 4, paddingHorizontal: 14 },
  // Apart from the lines that are cut where it begins.
  pinned: {
    marginTop: 4,
    marginHorizontal: 8,
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: 'rgba(84,0,92,.7)',
  },
});
