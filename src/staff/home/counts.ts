import type { Read } from '../../shared/net/shapes';
import { list, number, record, there } from '../../shared/net/shapes';
import type { PlainScreen } from '../../shared/open/names';
import type { IconName } from '../../shared/ui/pictures/glyphs';

export const Counts = record({
  stats: there(
    record({
      allUsers: number,
      registeredToday: number,
      registeredYesterday: number,
      nbConnected: number,
      nbConnectedToday: number,
      nbConnectedYesterday: number,
      maxConnectedToday: number,
      maxConnectedYesterday: number,
      winTotal: number,
      winDay: number,
      winYesterday: number,
    }),
  ),
  /** Reports that wait, and unread messages to the service. */
  notifs: there(list(number)),
  quizzPending: number,
  userAskIdentity: number,
  ageCenter: number,
  userAskIdentityProfile: number,
  davovidirRequest: number,
  quizzReports: number,
  userAskUnban: number,
  contentsSuspicious: number,
  profileReviewNotif: number,
  usersShadowBan: number,
});
export type Counts = Read<typeof Counts>;

type Queue = readonly [count: keyof Counts, name: string, icon: IconName, screen: PlainScreen];

/** What waits for a decision, in the order in which it stands on the staff's home. */
export const queues: readonly Queue[] = [
  ['quizzPending', 'Questions quiz', 'help-circle-outline', 'QuizzPending'],
  ['userAskIdentity', 'Identité', 'card-account-details-outline', 'UserIdentityVerification'],
  ['ageCenter', 'Âge', 'cake-variant-outline', 'AgeCenter'],
  ['userAskIdentityProfile', 'Profils', 'check-decagram', 'UserProfileVerification'],
  ['davovidirRequest', 'Candidats', 'crown-outline', 'MissMisterRequest'],
  ['quizzReports', 'Quiz signalés', 'flag-outline', 'QuizzReports'],
  ['userAskUnban', 'Débans', 'lock-open-outline', 'UserBanContestAdmin'],
  ['contentsSuspicious', 'Mots suspects', 'alert-outline', 'ContentsSuspicious'],
  ['profileReviewNotif', 'Notes profil', 'star-outline', 'UserProfileReview'],
];

interface Tile {
  label: string;
  icon: IconName;
  screen: PlainScreen;
  /** Levels that have it. */
  levels: readonly number[];
  /** Its place in `notifs`. */
  count?: 0 | 1;
  /** Only while the takings are shown. */
  isRevenue?: boolean;
}

export const tiles: readonly Tile[] = [
  { label: 'Utilisateurs', icon: 'account-group', screen: 'User', levels: [1, 2, 3] },
  { label: 'Signalements', icon: 'flag', screen: 'Reports', levels: [1, 2, 3], count: 0 },
  { label: 'Messagerie', icon: 'email', screen: 'Messaging', levels: [1, 2, 3], count: 1 },
  { label: 'Chat secret', icon: 'chat', screen: 'SecretChat', levels: [1, 2, 3] },
  { label: 'Statistiques', icon: 'chart-bar', screen: 'Stats', levels: [3] },
  { label: 'Journaux', icon: 'text-box-outline', screen: 'Logs', levels: [3] },
  { label: 'Contenus', icon: 'image-multiple', screen: 'Contents', levels: [1, 2, 3] },
  { label: 'Mes Préférences', icon: 'cog', screen: 'SettingsAdmin', levels: [1, 2] },
  { label: 'Maintenance', icon: 'hammer-wrench', screen: 'Servicing', levels: [2, 3] },
  { label: 'Economie', icon: 'cash-multiple', screen: 'Economy', levels: [3], isRevenue: true },
  { label: 'Permissions', icon: 'shield-crown-outline', screen: 'Permissions', levels: [3] },
  { label: 'Panel Logs', icon: 'gavel', screen: 'Panel', levels: [3] },
];
