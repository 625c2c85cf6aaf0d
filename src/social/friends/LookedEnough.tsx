import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { pushScreen } from '../../shared/open/navigation';
import { gradeNames } from '../../shared/state/grades';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { OnColor } from '../../shared/ui/OnColor';
import * as texts from './texts';

/** The service shows nobody else today; grades let members go on. */
export function LookedEnough() {
  const words = useTexts(texts.UserFriendsAdd);
  const grades = [
    { grade: 'premium', color: 'rgb(176, 66, 50)', text: words.premiumDesc },
    { grade: 'detective', color: 'rgb(0, 153, 213)', text: words.detectiveDesc },
  ] as const;
  return (
    <ScrollView>
      <OnColor>
        <StateView
          icon="cards"
          sticker="😴"
          title={words.swipeLimited}
          text={words.swipeLimitedDesc}
        />
      </OnColor>
      <View style={styles.grades}>
        {grades.map(({ grade, color, text }) => (
          <Squeeze
            key={grade}
            onPress={() => pushScreen('Badges', { goTo: grade })}
            style={styles.grade}
          >
            <Picture name={grade} size={40} />
            <View style={styles.words}>
              <Text size="heading" color={color}>
                {gradeNames[grade]}
              </Text>
              <Text style={styles.text}>{text}</Text>
            </View>
          </Squeeze>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  grades: { gap: 12, padding: 16 },
  grade: { ...inRow(14), padding: 16, borderRadius: 15, backgroundColor: 'white' },
  words: { flex: 1 },
  text: { color: 'rgb(50,50,50)' },
});
