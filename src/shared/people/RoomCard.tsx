import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../open/navigation';
import type { RoomInfo } from '../state/live';
import { roomChosen } from '../state/signals';
import { Face } from '../ui/Face';
import { inRow } from '../ui/inRow';
import { OnColor } from '../ui/OnColor';
import { Icon } from '../ui/pictures/Icon';
import { Text } from '../ui/Text';
import { liveGradient } from '../ui/theme';
import { Touchable } from '../ui/Touchable';
import { Ground } from '../ui/Light';
import { Gradient } from '../../platform/Gradient';
import { Present } from './Present';

interface RoomCardProps {
  room: RoomInfo;
  /** More about it, in the last line. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The door of an open live room: who holds it, what it is about, and who is there. */
export function RoomCard({ room, children, style }: RoomCardProps) {
  const { id_user, pseudo, profile_img, subject, liveStatus, dataUsers } = room;
  return (
    <Ground
      label={`Live, ${pseudo}, ${subject}`}
      onPress={() => roomChosen.send(room)}
      style={style}
    >
      <Gradient colors={liveGradient} angle={90} style={styles.card}>
        <OnColor>
          <Touchable
            accessibilityLabel={`${pseudo}, Live`}
            onPress={() => pushScreen('Profile', { id: id_user })}
            style={styles.host}
          >
            <Face picture={profile_img} size={50} />
            <View style={styles.sign}>
              {liveStatus === 1 && <Icon name="lock" size={11} color={red} />}
              <Text size="badge" color={red}>
                Live
              </Text>
            </View>
          </Touchable>
          <View style={styles.about}>
            <View style={styles.words}>
              <Text size="name" numberOfLines={1}>
                {pseudo}
              </Text>
              <Text size="username" numberOfLines={1}>
                {subject}
              </Text>
            </View>
            {dataUsers.length > 1 && <Present users={dataUsers} />}
            {children && <View style={styles.more}>{children}</View>}
          </View>
        </OnColor>
      </Gradient>
    </Ground>
  );
}

const red = 'rgb(190,20,60)';

const styles = StyleSheet.create({
  card: {
    ...inRow(12),
    minHeight: 78,
    paddingVertical: 9,
    paddingHorizontal: 12,
    borderRadius: 15,
  },
  host: { alignItems: 'center', paddingBottom: 6 },
  sign: {
    position: 'absolute',
    bottom: 0,
    ...inRow(2),
    paddingHorizontal: 6,
    borderRadius: 8,
    backgroundColor: 'white',
  },
  // Who is there stands beside the words where there is room, and below them elsewhere.
  about: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  // Without `flexShrink`: of the only one that grows and shrinks phones take no notice, and nothing wraps.
  words: { flexGrow: 1, flexBasis: 110 },
  more: { width: '100%' },
});
