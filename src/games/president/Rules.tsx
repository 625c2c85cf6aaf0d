import { useTexts } from '../../shared/words/texts';
import { Rules } from '../frame/Rules';
import { look } from './look';
import * as texts from './texts';

export default function PresidentRules() {
  const words = useTexts(texts.President);
  const { rules, rules1, rules2, rules3, rules4, rules5, rules6, rules7 } = words;
  return (
    <Rules look={look} title={rules}>
      {[rules1, rules2, rules3, rules4, rules5, rules6, rules7]}
    </Rules>
  );
}
