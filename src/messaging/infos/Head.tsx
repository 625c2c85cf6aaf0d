/*
 * Draws the top of a conversation's details: who the other member is, how many messages there are,
 * and rows to switch notifications, visit the profile, delete or block. It keeps no copy of the
 * details. They come in as infos, and a changed notification setting goes back up through onChange
 * for the caller to store, while the blocked state is read from useBarring. Deleting and blocking
 * pass through a sheet first; the other rows act at once.
 */
import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useBarring } from '../../shared/people/barred';
import { setBlocked } from '../../shared/people/blocking';
import { CheckRow } from '../../shared/ui/CheckRow';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { OptionRow } from '../../shared/ui/OptionRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { notifyOf } from '../notifyOf';
import { removeConversation } from '../remove';
import type { Infos } from './records';
import { MessagesInfos } from './texts';

interface HeadProps {
  /** Of the other member. */
  id: string;
  infos: Infos;
  /**
   * Comes from the caller's paged list, not from infos.medias, and decides only whether the
   * heading above the media rows is drawn.
   */
  hasMedias: boolean;
  /**
   * Takes just the fields that changed, which the caller merges into its own copy.
   */
  onChange: (changes: Partial<Infos>) => void;
}

export function Head({ id, infos, hasMedias, onChange }: HeadProps) {
  const texts = useTexts(MessagesInfos);
  const colors = useColors();
  const { profileImg, nameUser, pseudoUser, nbMessages, contentNotifications } = infos;
  // Steers two rows: a blocked member's conversation offers no deletion here, and the last row
  // turns from blocking to unblocking.
  const { isBlocked } = useBarring(id);
  // One object serves both directions of the last row: letIn unblocks with it, and the blocking
  // sheet receives it.
  const user = { id, pseudo: pseudoUser, name: nameUser, profileImg };
  // The switch passes its new position, but infos changes only when notifyOf calls back, and with
  // the value reported there.
  const [notify] = useRequest((on: boolean) =>
    notifyOf(id, on, (isOn) => onChange({ contentNotifications: isOn })),
  );
  const [remove] = useRequest(() => removeConversation(id));
  const [letIn] = useRequest(() => setBlocked(user, false));

  // A count of 1 gives "1 message", while 0 gives "0 messages" and also leaves out the delete row.
  // An empty name falls back to the pseudo.
  return (
    <View style={styles.head}>
      <View style={styles.who}>
        <Face picture={profileImg} size={90} />
        <View style={[styles.count, { backgroundColor: colors.tint }]}>
          <Icon name="message-text" size={15} color="mainTextColor" />
          <Text size="username" weight="bold" color="mainTextColor">
            {`${nbMessages} ${nbMessages === 1 ? texts.message : texts.messages}`}
          </Text>
        </View>
        <Text size="screen" numberOfLines={1}>
          {nameUser || pseudoUser}
        </Text>
        <Text size="username" color="quiet" numberOfLines={1}>{`@${pseudoUser}`}</Text>
      </View>
      <CheckRow
        disc
        kind="switch"
        icon="bell-outline"
        label={texts.notifications}
        checked={contentNotifications}
        onChange={(on) => void notify(on)}
      />
      <OptionRow
        disc
        icon="account-outline"
        label={`${texts.profileOf}${pseudoUser}${texts.profileOf2}`}
        right={<Icon name="chevron-right" size={22} color="quiet" />}
        onPress={() => pushScreen('Profile', { id })}
      />
      {nbMessages > 0 && !isBlocked && (
        <OptionRow
          disc
          icon="trash-can-outline"
          label={texts.deleteConv}
          onPress={() =>
            openSheet('modalDeleteConversation', {
              conversation: { profile_img: profileImg },
              // The removal request starts only when the sheet calls this; pressing the row merely
              // opens the sheet.
              remove: () => void remove(),
            })
          }
        />
      )}
      <OptionRow
        disc
        danger
        icon="cancel"
        label={`${isBlocked ? texts.unblock : texts.block} ${pseudoUser}`}
        onPress={() => {
          // Unblocking is sent without a question, whereas blocking is handed to the sheet.
          if (isBlocked) void letIn();
          else openSheet('modalBlockUser', { user, leaves: true });
        }}
      />
      {hasMedias && (
        <Text size="heading" style={styles.title}>
          {texts.medias}
        </Text>
      )}
    </View>
  );
}

/**
 * The count is 28 high with a radius of 14, half its height, which gives it round ends.
 */
const styles = StyleSheet.create({
  head: { width: '80%', alignSelf: 'center' },
  who: { alignItems: 'center', paddingBottom: 16 },
  count: {
    ...inRow(6),
    height: 28,
    marginTop: 12,
    marginBottom: 10,
    paddingHorizontal: 12,
    borderRadius: 14,
  },
  title: { marginTop: 20, marginBottom: 10 },
});
