import { View } from 'react-native';
import type { Language } from '../../shared/words/texts';
import type { Rules } from '../frame/HowToPlay';
import { Letters } from './Letter';
import type { Cell } from './rules';
import * as texts from './texts';

const example: Cell[] = [
  { letter: 'S', hint: 'placed' },
  { letter: 'A', hint: null },
  { letter: 'L', hint: 'elsewhere' },
  { letter: 'U', hint: 'elsewhere' },
  { letter: 'T', hint: null },
];

export function howToPlay(language: Language): Rules {
  const { rules, rules2, rules3, rules4, rules5, rules6 } = texts.Veroz[language];
  return [
    rules,
    rules2,
    rules3,
    rules4,
    rules5,
    <View key="example" accessible>
      <Letters of={example} size={40} />
    </View>,
    rules6,
  ];
}
