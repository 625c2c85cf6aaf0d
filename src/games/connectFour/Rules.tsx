import { StyleSheet, View } from 'react-native';
import { Picture } from '../../shared/ui/pictures/Picture';
import { useTexts } from '../../shared/words/texts';
import { Rules } from '../frame/Rules';
import { look } from './look';
import * as texts from './texts';

export default function ConnectFourRules() {
  const { rules, rules2, rules3, rules4 } = useTexts(texts.ConnectFour);
  return (
    <Rules look={look} title={rules}>
      {[
        rules2,
        rules3,
        rules4,
        <View key="ways" style={styles.ways}>
          {([1, 2, 3] as const).map((way) => (
            <Picture key={way} name={`Tovregame/connectFour/win${way}`} size={80} />
          ))}
        </View>,
      ]}
    </Rules>
  );
}

const styles = StyleSheet.create({ ways: { flexDirection: 'row', gap: 12 } });
