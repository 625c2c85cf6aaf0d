import { useTexts } from '../../shared/words/texts';
import { Rules } from '../frame/Rules';
import { look } from './look';
import * as texts from './texts';

export default function TicTacToeRules() {
  const { rules, rules2, rules3, rules4 } = useTexts(texts.TicTacToe);
  return (
    <Rules look={look} title={rules}>
      {[rules2, rules3, rules4]}
    </Rules>
  );
}
