import { StyleSheet, View } from 'react-native';
import { inTurn } from '../../shared/ask/inTurn';
import { useRequest } from '../../shared/ask/useRequest';
import { repeatable } from '../../shared/net/requests';
import { isMe } from '../../shared/net/session';
import { openSheet } from '../../shared/open/openSheet';
import { useTogether } from '../../shared/state/apart';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { OptionRow } from '../../shared/ui/OptionRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { SwitchMark } from '../../shared/ui/Switch';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { GroupInfo } from '../records';
import { ScoreBadge } from '../ScoreBadge';
import { changeGroup } from '../state';
import { GroupOptions } from '../texts';
import { actions } from '../useGroup';
import { useStatusColors } from './StatusChoice';

/** What can be set, as far as the member's role reaches. */
export function Rows({ group }: { group: GroupInfo }) {
  const words = useTexts(GroupOptions);
  const language = useLanguage();
  const colors = useStatusColors();
  const { id: idGroup, id_user, status, score, permission, notificationStatus } = group;
  const askMembers = useTogether(group.askMembers);
  const isOwner = isMe(id_user);
  const isStaff = permission > 0;
  const open = { idGroup };

  const [setNotifications] = useRequest((on: boolean) =>
    inTurn(`notifications of group ${idGroup}`, {
      ...repeatable({
        path: actions,
        fields: { action: 'setNotifications', idGroup, valueNotif: Number(on) },
        unread: true,
      }),
      now: () => changeGroup(idGroup, () => ({ notificationStatus: on })),
      undo: () => changeGroup(idGroup, () => ({ notificationStatus: !on })),
    }),
  );

  return (
    <View style={styles.rows}>
      <OptionRow
        disc
        role="switch"
        checked={notificationStatus}
        icon="bell-outline"
        label={words.notifications}
        right={<SwitchMark on={notificationStatus} color={colors.on} />}
        onPress={() => void setNotifications(!notificationStatus)}
      />
      <OptionRow
        disc
        icon={status ? 'lock-outline' : 'earth'}
        label={words.groupStatus}
        description={
          <Text
            size="username"
            weight="semi"
            style={{ color: status ? colors.closed : colors.open }}
          >
            {status ? words.onRequest : words.opened}
          </Text>
        }
        right={isStaff && <Icon name="chevron-right" color="quiet" />}
        onPress={isStaff ? () => openSheet('modalGroupStatus', open) : undefined}
      />
      <OptionRow
        disc
        icon="shield-star"
        label={words.score}
        description={words.holdScore}
        right={<ScoreBadge score={score} size={50} />}
        onPress={() => openSheet('modalGroupAddScore', open)}
      />
      {status && isStaff && askMembers.length > 0 && (
        <OptionRow
          disc
          icon={<Waiting />}
          label={counted(askMembers.length, words.requests2, language)}
          right={
            <View style={styles.askers}>
              <View style={styles.faces}>
                {askMembers.slice(0, 3).map(({ id, profile_img }) => (
                  <Face key={id} picture={profile_img} size={33} style={styles.face} />
                ))}
              </View>
              <Icon name="chevron-right" color="quiet" />
            </View>
          }
          onPress={() => openSheet('modalGroupAsk', open)}
        />
      )}
      <OptionRow
        disc
        danger
        icon={isOwner ? 'trash-can-outline' : 'exit-to-app'}
        label={isOwner ? words.deleteGrp : words.leaveGrp}
        onPress={() => openSheet('modalGroupEnd', { group })}
      />
    </View>
  );
}

/** Somebody hopes for an answer: a dot stands at the edge of the disc. */
function Waiting() {
  const { mainColor, backgroundColor } = useColors();
  return (
    <View>
      <Icon name="account-clock-outline" size={22} color="mainTextColor" />
      <View style={[styles.dot, { backgroundColor: mainColor, borderColor: backgroundColor }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 16 },
  askers: inRow(18),
  faces: { flexDirection: 'row' },
  face: { marginLeft: -10 },
  dot: {
    position: 'absolute',
    top: -10,
    right: -10,
    width: 14,
    height: 14,
    borderWidth: 2,
    borderRadius: 7,
  },
});
