import { StyleSheet, View } from 'react-native';
import type { Language } from '../../shared/words/texts';
import { Heading } from '../frame/Explained';
import type { Rules } from '../frame/HowToPlay';
import { startingFleet } from './fleet';
import { Ship } from './Ship';
import * as texts from './texts';

export function howToPlay(language: Language): Rules {
  const { rules, rules2, rules3, rules4, rules5 } = texts.Battleship[language];
  return [
    rules,
    rules2,
    rules3,
    rules4,
    <Heading key={rules5}>{rules5}</Heading>,
    <View key="boats" style={styles.boats}>
      {startingFleet.map((boat) => (
        <Ship key={boat.name} boat={boat} size={20} />
      ))}
    </View>,
  ];
}

const styles = StyleSheet.create({
  boats: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
});
