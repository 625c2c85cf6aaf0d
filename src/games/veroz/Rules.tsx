import { useTexts } from '../../shared/words/texts';
import { Rules } from '../frame/Rules';
import { Letters } from './Letter';
import { look } from './look';
import type { Cell } from './rules';
import * as texts from './texts';

const example: Cell[] = [
  { letter: 'S', hint: 'placed' },
  { letter: 'A', hint: null },
  { letter: 'L', hint: 'elsewhere' },
  { letter: 'U', hint: 'elsewhere' },
  { letter: 'T', hint: null },
];

export default function VerozRules() {
  const { rules, rules2, rules3, rules4, rules5, rules6 } = useTexts(texts.Veroz);
  return (
    <Rules look={look} title={rules}>
      {[rules2, rules3, rules4, rules5, <Letters key="example" of={example} size={40} />, rules6]}
    </Rules>
  );
}
