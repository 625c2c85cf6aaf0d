import { StyleSheet, View } from 'react-native';
import { getMediaURL } from '../../../shared/net/medias';
import { pushScreen } from '../../../shared/open/navigation';
import { useBarring } from '../../../shared/people/barred';
import { useStore } from '../../../shared/state/store';
import { BlurredCover } from '../../../shared/ui/BlurredCover';
import { Face } from '../../../shared/ui/Face';
import { inRow } from '../../../shared/ui/inRow';
import { Photo } from '../../../shared/ui/Photo';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Text } from '../../../shared/ui/Text';
import { textShadow } from '../../../shared/ui/textShadow';
import { Touchable } from '../../../shared/ui/Touchable';
import { isDark, useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { openConversation } from '../open';
import { Messages } from '../texts';
import { newMessages } from './newMessages';

/** The member's group and best friend, above everybody else. */
export function Cards() {
  return (
    <View style={styles.cards}>
      <GroupCard />
      <BestFriendCard />
    </View>
  );
}

function GroupCard() {
  const texts = useTexts(Messages);
  const group = useStore((state) => state.messages.group);
  const hasNews = useStore((state) => state.messages.groupNotif);
  if (!group) return null;
  const icon = getMediaURL('contents/groups/groups_icon/', group.icon);
  return (
    <Touchable
      onPress={() => pushScreen('GroupHome', { idGroup: group.id })}
      style={[styles.card, styles.group]}
    >
      <BlurredCover source={icon} blur={10} />
      <Photo source={icon} style={styles.groupIcon} />
      <View style={styles.words}>
        <Text size="heading" numberOfLines={1} style={styles.onPicture}>
          {group.title}
        </Text>
        {hasNews && (
          <Text size="date" style={styles.onPicture}>
            {texts.newMsgs}
          </Text>
        )}
      </View>
      <Icon name="chevron-right" size={24} color="white" />
    </Touchable>
  );
}

function BestFriendCard() {
  const texts = useTexts(Messages);
  const colors = useColors();
  const friend = useStore((state) => state.profileUpdate.BFF);
  const { isBlocked } = useBarring(friend?.BFF_idUser ?? '');
  // The service may go on calling them a best friend.
  if (!friend || isBlocked) return null;
  const { BFF_idUser: id, BFF_pseudo: pseudo, BFF_profileImg: profile_img, BFF_unread } = friend;
  const ink = isDark(colors) ? 'white' : 'rgb(119, 16, 128)';
  return (
    <View style={[styles.card, styles.friend, { borderColor: colors.borderColor }]}>
      <Touchable
        onPress={() => openConversation({ id, pseudo, profile_img })}
        style={styles.conversation}
      >
        <Face picture={profile_img} size={46} />
        <View style={styles.words}>
          <Text size="name" numberOfLines={1}>
            {pseudo}
          </Text>
          {BFF_unread > 0 ? (
            <View style={styles.news}>
              <View style={[styles.dot, { backgroundColor: ink }]} />
              <Text size="username" weight="semi" color={ink}>
                {newMessages(BFF_unread, texts)}
              </Text>
            </View>
          ) : (
            <Text size="date" color="quiet">
              {texts.seeConv}
            </Text>
          )}
        </View>
      </Touchable>
      <View style={[styles.separator, { backgroundColor: colors.borderColor }]} />
      <Touchable
        onPress={() => pushScreen('BFF', { profileImg: profile_img, idElseUser: id })}
        style={styles.activity}
      >
        <Icon name="heart-multiple" size={22} color="mainColor" />
        <Text size="story" color="quiet">
          {texts.seeActivity}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  card: { flexDirection: 'row', alignItems: 'center', height: 66, overflow: 'hidden' },
  group: { gap: 12, paddingHorizontal: 12, borderRadius: 7 },
  // Over the ground, which is laid out apart.
  groupIcon: { position: 'relative', width: 40, height: 40, borderRadius: 20 },
  onPicture: { color: 'white', ...textShadow(0, 1, 4, 'rgba(0,0,0,.6)') },
  friend: { borderWidth: 1, borderRadius: 15 },
  conversation: { flex: 1, ...inRow(12), height: '100%', paddingLeft: 12 },
  words: { flex: 1 },
  news: inRow(5),
  dot: { width: 7, height: 7, borderRadius: 4 },
  separator: { width: 1, height: 36 },
  activity: { alignItems: 'center', justifyContent: 'center', gap: 2, width: 76, height: '100%' },
});
