import { useTexts } from '../../shared/words/texts';
import { Rules } from '../frame/Rules';
import { look } from './look';
import * as texts from './texts';

export default function RockPaperScissorsRules() {
  const { rulesDesc, rulesDesc2, rulesDesc3, rulesDesc4 } = useTexts(texts.RockPaperScissors);
  return (
    <Rules look={look} title={rulesDesc}>
      {[rulesDesc2, rulesDesc3, rulesDesc4]}
    </Rules>
  );
}
