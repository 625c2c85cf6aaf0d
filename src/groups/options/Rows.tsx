import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { isMe } from '../../shared/net/session';
import { openSheet } from '../../shared/open/openSheet';
import { Face } from '../../shared/ui/Face';
import { SwitchMark } from '../../shared/ui/Switch';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { GroupInfo } from '../records';
import { ScoreBadge } from '../ScoreBadge';
import { changeGroup } from '../state';
import { GroupOptions } from '../texts';
import { actions } from '../useGroup';
import { Row } from './Row';
import { useStatusColors } from './StatusChoice';

/** What can be set, as far as the member's role reaches. */
export function Rows({ group }: { group: GroupInfo }) {
  const words = useTexts(GroupOptions);
  const language = useLanguage();
  const colors = useStatusColors();
  const { id: idGroup, id_user, status, score, permission, askMembers, notificationStatus } = group;
  const isOwner = isMe(id_user);
  const open = { idGroup };

  const [setNotifications] = useRequest((on: boolean) => ({
    path: actions,
    fields: { action: 'setNotifications', idGroup, valueNotif: Number(on) },
    now: () => changeGroup(idGroup, () => ({ notificationStatus: on })),
    undo: () => changeGroup(idGroup, () => ({ notificationStatus: !on })),
  }));

  return (
    <>
      <Row
        role="switch"
        checked={notificationStatus}
        icon="bell-outline"
        label={words.notifications}
        right={<SwitchMark on={notificationStatus} color={colors.on} />}
        onPress={() => void setNotifications(!notificationStatus)}
      />
      <Row
        icon={status ? 'lock-outline' : 'earth'}
        label={words.groupStatus}
        value={status ? words.onRequest : words.opened}
        valueColor={status ? colors.closed : colors.open}
        onPress={permission > 0 ? () => openSheet('modalGroupStatus', open) : undefined}
      />
      <Row
        icon="shield-star"
        label={words.score}
        value={words.holdScore}
        right={<ScoreBadge score={score} size={50} />}
        onPress={() => openSheet('modalGroupAddScore', open)}
      />
      {status && permission > 0 && askMembers.length > 0 && (
        <Row
          waits
          icon="account-clock-outline"
          label={counted(askMembers.length, words.requests2, language)}
          onPress={() => openSheet('modalGroupAsk', open)}
        >
          <View style={styles.faces}>
            {askMembers.slice(0, 3).map(({ id, profile_img }) => (
              <Face key={id} picture={profile_img} size={33} style={styles.face} />
            ))}
          </View>
        </Row>
      )}
      <Row
        danger
        icon={isOwner ? 'trash-can-outline' : 'exit-to-app'}
        label={isOwner ? words.deleteGrp : words.leaveGrp}
        onPress={() => openSheet(isOwner ? 'modalGroupDelete' : 'modalGroupLeave', { group })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  faces: { flexDirection: 'row', marginRight: 4 },
  face: { marginLeft: -10 },
});
