import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { vibrateOnAndroid } from '../../platform/haptics';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import type { DataNotification } from '../../shared/state/notifications';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Avatar } from '../../shared/ui/Avatar';
import { disc } from '../../shared/ui/disc';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import { FollowButton } from '../../shared/people/FollowButton';
import { Picture } from '../../shared/ui/pictures/Picture';
import { RoundButton } from '../../shared/ui/RoundButton';
import { fonts, sizes } from '../../shared/ui/Text';
import type { Colors } from '../../shared/ui/theme';
import { getThemeColor, useColors } from '../../shared/ui/theme';
import { themed } from '../../shared/ui/themed';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Notifications } from '../texts';
import { answerRequest } from './actions';
import { kinds } from './kinds';
import { openNotification } from './open';
import { canBeFound, isNameless, sentence } from './sentence';

/** Who did what, when, and what the member can answer to it. */
export function NotificationRow({ notification }: { notification: DataNotification }) {
  const language = useLanguage();
  const texts = useTexts(Notifications);
  const colors = useColors();
  const looks = looksOf(colors);
  const { notif_read, date_send, type } = notification;

  return (
    <Ground
      onPress={() => openNotification(notification)}
      onHold={() => {
        vibrateOnAndroid(1);
        openSheet('modalOptionsNotifs', { notification });
      }}
      style={[styles.row, notif_read ? looks.read : looks.unread]}
    >
      <Sender notification={notification} ground={notif_read ? looks.read : looks.unread} />
      <Box style={styles.words}>
        <Words lines={4} style={looks.sentence}>
          {sentence(notification, language).map(({ words, strong }, place) => (
            <Words key={place} within style={strong && styles.strong}>
              {words}
            </Words>
          ))}
        </Words>
        <Box style={styles.foot}>
          {!notif_read && (
            <Words label={texts.unread} style={styles.dot}>
              ●
            </Words>
          )}
          <Words style={looks.date}>{date_send}</Words>
        </Box>
      </Box>
      {type === 'user_follow' && !isNameless(notification) && (
        <FollowBack notification={notification} />
      )}
      {type === 'user_follow_request' && <Answer request={notification} />}
    </Ground>
  );
}

interface SenderProps {
  notification: DataNotification;
  ground: { backgroundColor: string };
}

/** Their face, or what stands for one who can't be told, with the sign of what they did. */
function Sender({ notification, ground }: SenderProps) {
  const { type, id_user_send, pseudoUserSend: pseudo } = notification;
  const icon = kinds[type]?.icon;
  const isHidden = isNameless(notification);
  const opens = !isHidden && type !== 'razarero_like';
  // White signs need a colour below them, the others have their own.
  const isWhite = icon?.startsWith('notificationsIcons/');

  return (
    <Box style={styles.sender}>
      <Avatar
        user={{
          pseudo,
          profile_img: isHidden ? unknown(type) : notification.userProfileImg,
          profile_outline_color: isHidden ? null : notification.profile_outline_color,
        }}
        size={50}
        anonymous={isHidden && !canBeFound(notification)}
        onPress={opens ? () => pushScreen('Profile', { id: id_user_send }) : undefined}
      />
      {icon && (
        <Box style={[styles.sign, ground]}>
          <Box style={isWhite && styles.disc}>
            <Picture name={icon} size={isWhite ? 12 : 17} />
          </Box>
        </Box>
      )}
    </Box>
  );
}

const unknown = (type: string) => (type === 'razarero_like' ? 'razarero_user.jpeg' : 'default.png');

function FollowBack({ notification }: { notification: DataNotification }) {
  const { id_user_send: id, pseudoUserSend: pseudo } = notification;
  return <FollowButton user={{ id, pseudo, isPrivate: null }} from="Notifications" />;
}

function Answer({ request }: { request: DataNotification }) {
  const texts = useTexts(Main);
  const { quiet } = useColors();
  return (
    <Box style={styles.answer}>
      <Tap
        label={`${texts.accept} ${request.pseudoUserSend}`}
        onPress={() => answerRequest(request, true)}
        style={styles.area}
      >
        <Box style={styles.accept}>
          <Gradient colors={['rgb(111,0,132)', 'rgb(187,0,136)']} angle={90} style={styles.fill} />
          <Words style={styles.white}>{texts.accept}</Words>
        </Box>
      </Tap>
      <RoundButton
        icon="close"
        label={`${texts.refuse} ${request.pseudoUserSend}`}
        color={quiet}
        onPress={() => answerRequest(request, false)}
      />
    </Box>
  );
}

const looksOf = themed((colors) => ({
  read: { backgroundColor: colors.backgroundColor },
  unread: { backgroundColor: unreadGround(colors) },
  sentence: { ...sizes.card, color: colors.secondTextColor },
  date: { ...sizes.date, color: colors.quiet },
}));

function unreadGround(colors: Colors): string {
  if (colors === getThemeColor('white')) return 'rgb(240,226,243)';
  return colors === getThemeColor('black') ? colors.backgroundContentMain : colors.borderColor;
}

const styles = StyleSheet.create({
  row: { ...inRow(12), minHeight: 74, paddingVertical: 10, paddingHorizontal: 16 },
  sender: { alignSelf: 'flex-start' },
  sign: { position: 'absolute', right: -6, bottom: -4, ...disc(24) },
  disc: { ...disc(20), backgroundColor: 'rgb(200,0,118)' },
  words: { flex: 1, flexShrink: 1, gap: 2 },
  strong: fonts.bold,
  foot: inRow(5),
  dot: { fontSize: 9, lineHeight: 16, color: 'rgb(249,0,102)' },
  // As the pill that follows somebody.
  area: { height: 44, justifyContent: 'center' },
  accept: {
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  white: { ...sizes.name, color: 'white' },
  answer: { flexDirection: 'row', alignItems: 'center', marginRight: -10 },
});
