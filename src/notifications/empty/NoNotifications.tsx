import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Words } from '../../shared/ui/Light';
import { PagedList } from '../../shared/lists/PagedList';
import { UserRow } from '../../shared/people/UserRow';
import { useSuggestions } from '../../shared/people/useSuggestions';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text, sizes } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { useColors } from '../../shared/ui/theme';
import { Touchable } from '../../shared/ui/Touchable';
import { ShareLink } from '../questions/ShareLink';
import * as texts from '../texts';

interface NoNotificationsProps {
  refreshing: boolean;
  onRefresh: () => void;
}

/** Nothing has happened yet: members to follow, and a way to be asked something. */
export function NoNotifications({ refreshing, onRefresh }: NoNotificationsProps) {
  const words = useTexts(texts.Notifications);
  const { quiet } = useColors();
  const suggestions = useSuggestions();

  return (
    <PagedList
      list={{ ...suggestions, refreshing, refresh: onRefresh }}
      empty={
        <Text color="quiet" center>
          {words.nobody}
        </Text>
      }
      header={<Head />}
    >
      {(user) => (
        <UserRow
          user={user}
          from="notificationsSuggest"
          detail={
            <Words lines={1} style={[styles.reason, { color: quiet }]}>
              {user.typeMSG || 'Suggestions'}
            </Words>
          }
        />
      )}
    </PagedList>
  );
}

function Head() {
  const words = useTexts(texts.Notifications);
  return (
    <>
      <View style={styles.nothing}>
        <Text size="dialog" center>
          {words.noNotif}
        </Text>
        <Text color="quiet" center>
          {words.noNotifDesc}
        </Text>
      </View>
      <ShareLink title={words.qstReceive} text={words.qstReceiveDesc} />
      <View style={styles.section}>
        <Text size="heading" role="heading" style={styles.title}>
          Suggestions
        </Text>
        <Touchable style={styles.link} onPress={() => pushScreen('UserFriendsAdd')}>
          <Text size="option" color="mainColor">
            Swipe
          </Text>
          <Icon name="cards" size={20} color="mainColor" />
        </Touchable>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  nothing: { gap: 8, paddingTop: 32, paddingBottom: 20, paddingHorizontal: 40 },
  section: { flexDirection: 'row', alignItems: 'center', marginTop: 12, paddingHorizontal: 16 },
  title: { flex: 1 },
  link: { ...inRow(6), minHeight: 44 },
  reason: sizes.rowNote,
});
