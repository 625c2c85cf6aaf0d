import { StyleSheet, View } from 'react-native';
import type { PlainScreen } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import type { Counts } from './counts';

type Queue = readonly [count: keyof Counts, name: string, icon: IconName, screen: PlainScreen];

/** What waits for a decision, in the order in which it stands on the staff's home. */
const queues: readonly Queue[] = [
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

/** From here on it stands out. */
const many = 50;

/** What waits for a decision; queues without a case aren't there. */
export function Queues({ counts }: { counts?: Counts }) {
  return (
    <View style={styles.queues}>
      {queues.map(([key, name, icon, screen]) => {
        const count = Number(counts?.[key] ?? 0);
        if (count <= 0) return null;
        return (
          <Squeeze
            key={key}
            accessibilityLabel={`${name} : ${count}`}
            onPress={() => pushScreen(screen)}
            style={styles.queue}
          >
            <Text
              size="username"
              weight="semi"
              numberOfLines={2}
              maxFontSizeMultiplier={1.2}
              color="white"
            >
              {name}
            </Text>
            <View style={styles.line}>
              <Icon name={icon} size={22} color="white" />
              <View style={[styles.count, count >= many && styles.many]}>
                <Text size="username" weight="bold" style={styles.number}>
                  {count}
                </Text>
              </View>
            </View>
          </Squeeze>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // Three in a row on the narrowest phone too.
  queues: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, columnGap: '1.9%' },
  queue: {
    width: '32%',
    minHeight: 68,
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingLeft: 12,
    paddingRight: 8,
    borderRadius: 15,
    backgroundColor: 'rgba(64,0,70,.56)',
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: {
    height: 24,
    minWidth: 24,
    paddingHorizontal: 7,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  many: { backgroundColor: 'rgb(255,216,77)' },
  number: { color: 'rgb(64,0,93)' },
});
