import { StyleSheet, View } from 'react-native';
import { isReadAlone } from '../../platform/readAlone';
import { settings } from '../../platform/settings';
import { id, number, record, text, textOrNull } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { useHeader } from '../../shared/stack/useHeader';
import { Face } from '../../shared/ui/Face';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { Ground } from '../../shared/ui/Light';
import { StaffList } from '../shared/StaffList';

const Conversation = record({
  id,
  idUser: id,
  pseudo: text,
  profileImg: text,
  message: text,
  date_send: text,
  id_expediteur: text,
  msg_read: textOrNull,
});

/** What members write to the service; staff answer in its name. */
export default function Messaging() {
  const { mainColor } = useColors();
  return (
    <StaffList
      path="/app/admin/social/messages.php"
      fields={{ loadMessages: 1 }}
      rows="dataMessages"
      row={Conversation}
      isFresh
      empty="Aucun message"
      more={record({ unreadMsg: number })}
      head={({ unreadMsg }) => <Title unread={unreadMsg} />}
    >
      {({ idUser, pseudo, profileImg, message, date_send: date, ...last }) => {
        const isNew = last.id_expediteur !== settings.serviceAccountId && last.msg_read === null;
        const openRecord = () => pushScreen('UserProfile', { id: idUser });
        return (
          <Ground
            label={isNew ? `${pseudo}, non lu` : pseudo}
            onPress={() =>
              pushScreen('MessagesContent', {
                idElseUser: idUser,
                pseudoElseUser: pseudo,
                profileImg,
                isAdminMessaging: true,
              })
            }
            style={styles.row}
          >
            <Touchable accessibilityLabel={`Compte de ${pseudo}`} onPress={openRecord}>
              <Face picture={profileImg} size={50} />
            </Touchable>
            <View style={styles.words}>
              <Text size="message" weight="bold" numberOfLines={1}>
                {pseudo}
              </Text>
              <Text weight={isNew ? 'semi' : 'regular'} color={isNew ? undefined : 'quiet'}>
                {message}
              </Text>
            </View>
            <View style={styles.end}>
              <Text size="date" color="quiet">
                {date}
              </Text>
              {isNew && (
                <View
                  accessible={isReadAlone}
                  role="img"
                  aria-label="Non lu"
                  style={[styles.dot, { backgroundColor: mainColor }]}
                />
              )}
            </View>
          </Ground>
        );
      }}
    </StaffList>
  );
}

function Title({ unread }: { unread: number }) {
  useHeader({ title: `${unread} Messages Rozider` });
  return null;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 8, paddingHorizontal: 16 },
  words: { flex: 1 },
  end: { alignItems: 'flex-end', gap: 8 },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
