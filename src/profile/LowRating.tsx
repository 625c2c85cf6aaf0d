import { StyleSheet } from 'react-native';
import { pushScreen } from '../shared/open/navigation';
import { inRow } from '../shared/ui/inRow';
import { Moving } from '../shared/ui/Moving';
import { Icon } from '../shared/ui/pictures/Icon';
import { Text } from '../shared/ui/Text';
import { Touchable } from '../shared/ui/Touchable';
import { useColors } from '../shared/ui/theme';
import { decimal } from '../shared/words/counts';
import { useLanguage, useTexts } from '../shared/words/texts';
import { useSteps } from '../shared/basics/useSteps';
import type { Profile } from './records';
import * as texts from './texts';

/** It comes, stays six seconds, and goes. */
const moments = [500, 7000, 7300];

/** A word of warning about somebody whom several members rate low. */
export function LowRating({ profile }: { profile: Profile }) {
  const { avgReview, nbReview } = profile;
  return avgReview < 6 && nbReview > 1 ? <Notice profile={profile} /> : null;
}

function Notice({ profile: { id, pseudo, avgReview } }: { profile: Profile }) {
  const words = useTexts(texts.Profile);
  const language = useLanguage();
  const colors = useColors();
  const step = useSteps(moments);
  if (step === moments.length) return null;
  return (
    <Moving
      over={step === 1 ? 500 : 250}
      pace="springy"
      style={[styles.place, { transform: [{ translateY: step === 1 ? 0 : 200 }] }]}
    >
      <Touchable
        onPress={() => pushScreen('ProfileReview', { idUser: id })}
        style={[
          styles.card,
          {
            backgroundColor: colors.backgroundColorModal,
            borderColor: colors.borderColor,
            boxShadow: colors.dialogShadow,
          },
        ]}
      >
        <Icon name="star" color="danger" />
        <Text weight="semi" color="danger" style={styles.words}>
          {pseudo} {words.reviewed1} {decimal(avgReview, language)} / 10. {words.reviewed2}
        </Text>
      </Touchable>
    </Moving>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, bottom: 50 },
  card: { ...inRow(12), padding: 16, borderWidth: 1, borderRadius: 20 },
  words: { flex: 1 },
});
