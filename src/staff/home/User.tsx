import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoaded } from '../../shared/ask/useLoaded';
import { number, otherwise, record } from '../../shared/net/shapes';
import type { PlainScreen } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { Badge } from '../../shared/ui/Badge';
import { Icon } from '../../shared/ui/pictures/Icon';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { SearchField } from '../../shared/ui/SearchField';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { FoundMembers } from '../shared/FoundMembers';
import type { Tone } from '../shared/tones';
import { useTones } from '../shared/tones';
import { useMemberSearch } from '../shared/useMemberSearch';

const counts = {
  shadowBan: number,
  suspectSearch: number,
  userDiscoverQuestion: number,
  userReasonDelete: number,
  profileReview: number,
};
type Count = keyof typeof counts;
const none = {
  shadowBan: 0,
  suspectSearch: 0,
  userDiscoverQuestion: 0,
  userReasonDelete: 0,
  profileReview: 0,
};
const Notifications = record({ notifications: otherwise(record(counts), none) });

interface Tile {
  label: string;
  icon: IconName;
  screen: PlainScreen;
  tone?: Tone;
  /** For the highest level alone. */
  isTop?: boolean;
  count?: Count;
  /** Opened, it counts as read. */
  isRead?: boolean;
}

const tiles: readonly Tile[] = [
  { label: 'Utilisateurs épinglés', icon: 'pin', screen: 'UserPinned' },
  { label: 'Dernieres inscriptions', icon: 'account-plus', screen: 'UserLastRegister' },
  { label: 'Dernieres connexions', icon: 'pulse', screen: 'UserLastConnect', isTop: true },
  {
    label: 'Utilisateurs ShadowBan',
    icon: 'eye-off-outline',
    screen: 'UserShadowBan',
    tone: 'orange',
    count: 'shadowBan',
  },
  { label: 'Bannissements', icon: 'gavel', screen: 'UserLastBan', tone: 'danger' },
  { label: 'Doro', icon: 'hand-coin', screen: 'UserGigs', tone: 'teal' },
  { label: 'Grades', icon: 'medal-outline', screen: 'UserPremium' },
  { label: 'Utilisateurs Spam', icon: 'email-alert-outline', screen: 'UserSpam', tone: 'orange' },
  { label: 'Utilisateurs Bloqués', icon: 'cancel', screen: 'UserBlocked', tone: 'orange' },
  { label: 'Gérer les adresses IP', icon: 'ip-network-outline', screen: 'UserIP' },
  {
    label: 'Propos suspects',
    icon: 'alert-outline',
    screen: 'UserSuspectSearch',
    tone: 'orange',
    count: 'suspectSearch',
  },
  {
    label: 'Reconnexions depuis un moment',
    icon: 'clock-outline',
    screen: 'UserConnexionSince',
    isTop: true,
  },
  {
    label: 'Questions découverte',
    icon: 'help-circle-outline',
    screen: 'UserQuestionKnowRozider',
    isTop: true,
    count: 'userDiscoverQuestion',
    isRead: true,
  },
  {
    label: 'Raison de suppressions',
    icon: 'trash-can-outline',
    screen: 'UserReasonDelete',
    isTop: true,
    count: 'userReasonDelete',
    isRead: true,
  },
  {
    label: 'Notes de profil',
    icon: 'star-outline',
    screen: 'UserProfileReview',
    count: 'profileReview',
  },
];

/** Finds any account, and opens the lists of those that stand out. */
export default function User() {
  const { bottom } = useSafeAreaInsets();
  const tones = useTones();
  const level = useStore((state) => state.profileUpdate.userStatus);
  const search = useMemberSearch();
  const [read, setRead] = useState<readonly Count[]>([]);
  const { data } = useLoaded({
    path: '/app/admin/social/getNotificationsDotCat.php',
    fields: { mainPageUser: 1 },
    bare: true,
    shape: Notifications,
  });

  return (
    <View style={styles.page}>
      <SearchField
        label="Rechercher un utilisateur (ID ou Pseudo)"
        value={search.text}
        busy={search.status === 'searching'}
        onChangeText={search.search}
        style={styles.search}
      />
      {search.text.trim() ? (
        <FoundMembers search={search} />
      ) : (
        <ScrollView contentContainerStyle={[styles.tiles, { paddingBottom: bottom + 24 }]}>
          {tiles
            .filter(({ isTop }) => !isTop || level > 2)
            .map(({ label, icon, screen, tone = 'plain', count, isRead }) => (
              <Squeeze
                key={screen}
                onPress={() => {
                  if (count && isRead) setRead([...read, count]);
                  pushScreen(screen);
                }}
                style={[styles.tile, { backgroundColor: tones[tone].ground }]}
              >
                <Icon name={icon} size={30} style={{ color: tones[tone].ink }} />
                <Text size="name" center color={tones[tone].ink}>
                  {label}
                </Text>
                {count && !read.includes(count) && (
                  <Badge count={data?.notifications[count] ?? 0} style={styles.badge} />
                )}
              </Squeeze>
            ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginVertical: 8, marginHorizontal: 16 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 16 },
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    minHeight: 96,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 15,
  },
  badge: { position: 'absolute', top: 8, right: 8 },
});
