import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { StreamView } from '../../platform/StreamView';
import { getMediaURL } from '../../shared/net/medias';
import { isMe } from '../../shared/net/session';
import type { CurrentLive, LiveUser } from '../../shared/state/live';
import { useStore } from '../../shared/state/store';
import { BlurredCover } from '../../shared/ui/BlurredCover';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { Touchable } from '../../shared/ui/Touchable';
import { cameras } from '../voices';
import { reactions } from './reactions';
import { openMember, Seat } from './Seat';

interface StageProps {
  live: CurrentLive;
  users: readonly LiveUser[];
}

/** Everybody, three a row; more cameras than stand side by side show here. */
export function Grid({ live, users }: StageProps) {
  const { userHostRoom: host, mutedUsers: muted } = live;
  return (
    <FlatList
      data={users}
      numColumns={3}
      keyExtractor={keyOf}
      renderItem={({ item }) =>
        item.cameraStatus ? (
          <View style={styles.cell}>
            <Camera live={live} user={item} />
          </View>
        ) : (
          <Seat user={item} host={host} muted={muted} />
        )
      }
      style={styles.fill}
      contentContainerStyle={styles.grid}
    />
  );
}

/** Those who don't show themselves, above those who do. */
export function Strip({ live, users }: StageProps) {
  const { userHostRoom: host, mutedUsers: muted } = live;
  return (
    <FlatList
      horizontal
      data={users}
      keyExtractor={keyOf}
      renderItem={({ item }) => <Seat user={item} host={host} muted={muted} small />}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.seats}
    />
  );
}

const keyOf = ({ idUser }: LiveUser) => idUser;

/**
 * Up to four cameras, two a column; the second one holds the second and the third. On a small phone a
 * second row would cut off everybody's face.
 */
export function Cameras({ live, users }: StageProps) {
  const { height } = useWindowDimensions();
  const [one, two, three, four] = users;
  const pairs = [
    [one, four],
    [two, three],
  ];
  const columns = height < 700 ? users.map((user) => [user]) : pairs;
  return (
    <View style={styles.cameras}>
      {columns.map((column, place) => {
        const shown = column.filter((user) => user !== undefined);
        return (
          shown.length > 0 && (
            <View key={place} style={styles.column}>
              {shown.map((user) => (
                <Camera key={user.idUser} live={live} user={user} />
              ))}
            </View>
          )
        );
      })}
    </View>
  );
}

function Camera({ live, user }: { live: CurrentLive; user: LiveUser }) {
  const { idUser, pseudo, profile_img } = user;
  const stream = cameras.useValue(idUser);
  const reaction = reactions.useValue(idUser);
  const isHidden = useStore(({ profileUpdate }) =>
    profileUpdate.allBlockedAndBlockerUsers.includes(idUser),
  );
  if (isHidden) return <View style={styles.fill} />;
  return (
    <View style={styles.camera}>
      {stream ? (
        <StreamView
          stream={stream}
          mirrored={isMe(idUser) && live.cameraSide}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <>
          <BlurredCover source={getMediaURL('users/avatars/', profile_img)} />
          <Motion motion="pulse" style={styles.waiting}>
            <Face picture={profile_img} size={96} />
          </Motion>
        </>
      )}
      <Touchable accessibilityLabel={pseudo} onPress={() => openMember(user)} style={styles.who}>
        <Face picture={profile_img} size={20} />
        <Text size="name" numberOfLines={1} style={styles.shadow}>
          {pseudo}
        </Text>
        {reaction && (
          <Motion motion="grow">
            <Text size="heading">{reaction.emoji}</Text>
          </Motion>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  grid: { paddingHorizontal: 10, paddingVertical: 8 },
  cell: { width: '33.3%', height: 180, padding: 2 },
  strip: { flexGrow: 0, backgroundColor: 'rgb(160,20,39)' },
  seats: { gap: 18, paddingHorizontal: 14, paddingVertical: 3 },
  cameras: { position: 'absolute', inset: 0, flexDirection: 'row', gap: 2 },
  column: { flex: 1, gap: 2 },
  camera: {
    flex: 1,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: 'rgb(160,20,39)',
    overflow: 'hidden',
  },
  waiting: { flex: 1, alignItems: 'center', paddingTop: '30%' },
  who: {
    position: 'absolute',
    top: 3,
    left: 12,
    right: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    minHeight: 44,
  },
  shadow: textShadow(0, 1, 4, 'rgba(40,0,40,.8)'),
});
