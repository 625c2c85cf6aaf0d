import { StyleSheet, View } from 'react-native';
import { Picture } from '../../shared/ui/pictures/Picture';
import type { Language } from '../../shared/words/texts';
import type { Rules } from '../frame/HowToPlay';
import * as texts from './texts';

export function howToPlay(language: Language): Rules {
  const { rules, rules2, rules3, rules4 } = texts.ConnectFour[language];
  return [
    rules,
    rules2,
    rules3,
    rules4,
    <View key="ways" style={styles.ways}>
      {([1, 2, 3] as const).map((way) => (
        <Picture key={way} name={`Tovregame/connectFour/win${way}`} size={80} />
      ))}
    </View>,
  ];
}

const styles = StyleSheet.create({ ways: { flexDirection: 'row', gap: 12 } });
