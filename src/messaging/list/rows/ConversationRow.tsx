import { StyleSheet } from 'react-native';
import { pushScreen } from '../../../shared/open/navigation';
import type { DataConversation } from '../../../shared/state/messages';
import { useStore } from '../../../shared/state/store';
import { Avatar, hidesPresence } from '../../../shared/ui/Avatar';
import { inRow } from '../../../shared/ui/inRow';
import { Box, Ground, Words } from '../../../shared/ui/Light';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { fonts, sizes } from '../../../shared/ui/Text';
import { isDark, useColors } from '../../../shared/ui/theme';
import { themed } from '../../../shared/ui/themed';
import { nameInk } from '../../../shared/ui/legible';
import { useTexts } from '../../../shared/words/texts';
import { openConversation } from '../open';
import { Messages } from '../texts';
import { newMessages } from './newMessages';
import { openOptions } from './options';
import { statusOf } from './status';

/** With whom, what became of the last message, and what the other one is doing there right now. */
export function ConversationRow({ conversation }: { conversation: DataConversation }) {
  const texts = useTexts(Messages);
  const colors = useColors();
  const looks = looksOf(colors);
  const { idElseUser: id, pseudoUser: pseudo, nom, unreadMsg, profile_img } = conversation;

  return (
    <Ground
      label={pseudo}
      onPress={() => openConversation({ id, pseudo, profile_img })}
      onHold={() => openOptions(conversation)}
      style={styles.row}
    >
      <Face conversation={conversation} />
      <Box style={styles.words}>
        <Box style={styles.line}>
          <Words
            lines={1}
            style={[
              looks.name,
              unreadMsg > 0 && fonts.bold,
              { color: nameInk(conversation.name_color, colors) },
            ]}
          >
            {nom ? capitalized(nom) : pseudo}
          </Words>
          <Words lines={1} style={looks.username}>{`@${pseudo}`}</Words>
        </Box>
        <Status conversation={conversation} />
      </Box>
      {!conversation.notificationsStatus && (
        <Mark icon="bell-off-outline" label={texts.muted} color={colors.quiet} />
      )}
      {conversation.pinned && (
        <Mark
          icon="pin"
          label={texts.pinnedMark}
          color={isDark(colors) ? colors.quiet : colors.mainColor}
        />
      )}
    </Ground>
  );
}

interface PartProps {
  conversation: DataConversation;
}

/** Writing, or looking at the conversation. */
function Doing({ conversation: { typing, onConv } }: PartProps) {
  const texts = useTexts(Messages);
  const looks = looksOf(useColors());
  if (!typing && !onConv) return null;
  return (
    <Words label={typing ? texts.writing : texts.present} style={looks.doing}>
      {typing ? '•••' : '👀'}
    </Words>
  );
}

const online = 'En ligne';

function Face({ conversation }: PartProps) {
  const { idElseUser: id, pseudoUser, profile_img, profile_outline_color } = conversation;
  const { userStatusShow, userStatus } = conversation;
  const looks = looksOf(useColors());
  const hides = useStore((state) => hidesPresence(state, id));

  return (
    <Box>
      <Avatar
        user={{ pseudo: pseudoUser, profile_img, profile_outline_color }}
        id={id}
        size={56}
        online={userStatusShow && userStatus === online}
        onPress={() => pushScreen('Profile', { id })}
      />
      {userStatusShow && !hides && userStatus !== '' && userStatus !== online && (
        <Words lines={1} style={looks.lastSeen}>
          {userStatus}
        </Words>
      )}
      <Doing conversation={conversation} />
    </Box>
  );
}

const icons = { received: 'message-outline', opened: 'check-all', sended: 'send' } as const;

function Status({ conversation }: PartProps) {
  const texts = useTexts(Messages);
  const colors = useColors();
  const looks = looksOf(colors);
  const status = useStore((state) => statusOf(conversation, state));
  const { unreadMsg, type, date_send } = conversation;
  const isNew = unreadMsg > 0;

  return (
    <Box style={styles.line}>
      <Icon
        name={isNew ? 'message-text' : icons[status]}
        size={15}
        color={isNew ? 'mainColor' : 'quiet'}
      />
      <Words lines={1} style={isNew ? looks.fresh : looks.status}>
        {isNew ? newMessages(unreadMsg, texts, type) : texts[status]}
      </Words>
      <Words style={looks.date}>{`· ${date_send.toLowerCase() || '1s'}`}</Words>
    </Box>
  );
}

interface MarkProps {
  icon: 'bell-off-outline' | 'pin';
  label: string;
  color: string;
}

function Mark({ icon, label, color }: MarkProps) {
  return (
    <Words label={label}>
      <Icon name={icon} size={17} color={color} />
    </Words>
  );
}

const capitalized = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

const looksOf = themed((colors) => ({
  name: {
    ...sizes.card,
    ...fonts.medium,
    flexShrink: 1,
    color: colors.secondTextColor,
  },
  // Shortens before the name does.
  username: { ...sizes.date, flexShrink: 8, color: colors.quiet },
  status: { ...sizes.rowNote, flexShrink: 1, color: colors.quiet },
  fresh: {
    ...sizes.username,
    ...fonts.semi,
    flexShrink: 1,
    color: isDark(colors) ? 'white' : 'rgb(150, 0, 96)',
  },
  date: { ...fonts.regular, flexShrink: 0, fontSize: 11, lineHeight: 16, color: colors.quiet },
  doing: {
    ...fonts.bold,
    position: 'absolute',
    top: -5,
    left: -8,
    width: 28,
    borderRadius: 10,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: 13,
    lineHeight: 20,
    color: colors.active,
    backgroundColor: colors.backgroundColor,
  },
  lastSeen: {
    ...fonts.medium,
    position: 'absolute',
    right: -6,
    bottom: -3,
    maxWidth: 62,
    paddingHorizontal: 5,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 9,
    lineHeight: 15,
    color: colors.secondTextColor,
    backgroundColor: isDark(colors) ? 'rgb(48, 44, 58)' : 'rgb(242, 242, 242)',
  },
}));

const styles = StyleSheet.create({
  row: { ...inRow(12), height: 76, paddingHorizontal: 16 },
  words: { flex: 1, flexShrink: 1, gap: 3 },
  line: inRow(5),
});
