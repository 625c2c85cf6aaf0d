import { StyleSheet, View } from 'react-native';
import { settings } from '../../platform/settings';
import { Gradient } from '../../platform/Gradient';
import { pushScreen } from '../../shared/open/navigation';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { decimal } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { About } from './records';
import type { Talk } from './talk';
import { MessagesContent } from './texts';

/** What the member should know of whom they write to, above the messages. */
export function Warnings({ talk, about }: { talk: Talk; about: About | null }) {
  const texts = useTexts(MessagesContent);
  const language = useLanguage();
  const { other, pseudo, staffKey } = talk;
  const isTeam = other === settings.serviceAccountId;
  const { hasPermission, avgReview, nbReview } = about ?? { avgReview: 0, nbReview: 0 };
  return (
    <>
      {isTeam && (
        <Text size="username" weight="semi" center style={styles.team}>
          ⚠️ {texts.question}
        </Text>
      )}
      {hasPermission && !isTeam && (
        <Gradient colors={['rgb(127,0,133)', 'rgb(64,0,93)']} angle={90} style={styles.bar}>
          <Text size="username" weight="semi" center color="white">
            {`${pseudo} ${texts.moderation}`}
          </Text>
        </Gradient>
      )}
      {staffKey && (
        <View style={[styles.bar, styles.staff]}>
          <Text size="username" weight="semi" center color="white">
            Tu réponds en tant que @Rozider
          </Text>
        </View>
      )}
      {avgReview < 6 && nbReview > 1 && (
        <Touchable
          onPress={() => pushScreen('ProfileReview', { idUser: other })}
          style={[styles.bar, styles.low]}
        >
          <Text size="username" weight="semi" center color="white">
            {`${pseudo} ${texts.reviewed1} ${decimal(avgReview, language)} / 10 ${texts.reviewed2}`}
          </Text>
        </Touchable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  team: { paddingVertical: 10, paddingHorizontal: 24, color: 'rgb(196,84,0)' },
  bar: { paddingVertical: 9, paddingHorizontal: 16 },
  staff: { backgroundColor: 'rgb(24,128,44)' },
  low: { backgroundColor: 'rgb(196,84,0)' },
});
