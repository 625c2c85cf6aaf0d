import { StyleSheet, View } from 'react-native';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Rules } from '../frame/Rules';
import { look } from './look';
import * as texts from './texts';

export default function VevaRules() {
  const words = useTexts(texts.Veva);
  const bonuses = [
    ['thunder', words.rule6, words.rule7],
    ['power', words.rule8, words.rule9],
    ['shield', words.rule10, words.rule11],
    ['health', words.rule12, words.rule13],
  ] as const;
  return (
    <Rules look={look} title={words.howToPlay}>
      {[
        words.rule1,
        words.rule2,
        words.rule3,
        words.rule4,
        words.rule5,
        ...bonuses.map(([icon, name, text]) => (
          <View key={icon} style={styles.bonus}>
            <Picture name={`Tovregame/veva/${icon}`} size={50} />
            <View style={styles.words}>
              <Text size="heading">{name}</Text>
              <Text>{text}</Text>
            </View>
          </View>
        )),
        words.rule14,
      ]}
    </Rules>
  );
}

const styles = StyleSheet.create({
  bonus: { flexDirection: 'row', alignItems: 'center', gap: 14, alignSelf: 'stretch' },
  words: { flex: 1 },
});
