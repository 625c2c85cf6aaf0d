import { StyleSheet, View } from 'react-native';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Rules } from '../frame/Rules';
import { startingFleet } from './fleet';
import { look } from './look';
import { Ship } from './Ship';
import * as texts from './texts';

export default function BattleshipRules() {
  const { rules, rules2, rules3, rules4, rules5 } = useTexts(texts.Battleship);
  return (
    <Rules look={look} title={rules}>
      {[
        rules2,
        rules3,
        rules4,
        <Text key="title" size="heading" center>
          {rules5}
        </Text>,
        <View key="boats" style={styles.boats}>
          {startingFleet.map((boat) => (
            <Ship key={boat.name} boat={boat} size={20} />
          ))}
        </View>,
      ]}
    </Rules>
  );
}

const styles = StyleSheet.create({
  boats: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
});
