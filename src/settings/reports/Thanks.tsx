/*
 * Takes the place of the report's form once it has been sent, and offers to rate the person behind
 * what was reported. It works from the same route parameters as the form and asks the service for
 * nothing itself.
 */
import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { isMe } from '../../shared/net/session';
import { Button } from '../../shared/ui/Button';
import { disc } from '../../shared/ui/disc';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { ReportSubject } from '../feature';
import { ContentReport } from '../texts';

/** The report has arrived. Who is behind it can be rated, unless nobody knows them. */
export function Thanks({ subject }: { subject: ReportSubject }) {
  const texts = useTexts(ContentReport);
  const navigation = useNavigation();
  // The offer needs a non-empty `idUser` that isn't the member's own, and a `hideProfileNote` that
  // is absent or 0. `pseudoUser` only fills the button's label.
  const { idUser, pseudoUser, hideProfileNote } = subject;

  // The rating replaces this screen instead of being put on top of it, so the way back from there
  // doesn't lead to a report that is already sent.
  return (
    <Motion motion="rise" style={styles.thanks}>
      <View style={styles.badge}>
        <Icon name="check-bold" size={48} color="white" />
      </View>
      <Text size="dialog" role="heading" center style={styles.title}>
        {texts.thanksReport}
      </Text>
      <Text color="quiet" center>
        {texts.thanksReportDesc}
      </Text>
      {idUser && typeof idUser === 'string' && !isMe(idUser) && !hideProfileNote && (
        <View style={styles.rate}>
          <Button
            icon="star-outline"
            label={`${texts.profileNote} ${pseudoUser}`}
            onPress={() => navigation.replace('ProfileReview', { idUser })}
          />
          <Text size="username" color="quiet" center>
            {texts.profileNoteDesc}
          </Text>
        </View>
      )}
    </Motion>
  );
}

const styles = StyleSheet.create({
  thanks: {
    alignItems: 'center',
    gap: 8,
    marginVertical: 'auto',
    padding: 32,
    animationDuration: '500ms',
  } as ViewStyle,
  badge: { ...disc(96), backgroundColor: 'rgb(39,168,90)' },
  title: { marginTop: 12 },
  rate: { gap: 8, marginTop: 24 },
});
