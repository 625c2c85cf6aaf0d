import { useTexts } from '../../shared/words/texts';
import { Explained, Heading, Rules } from '../frame/Rules';
import { look } from './look';
import { nameOf } from './names';
import * as texts from './texts';
import { UnoCard } from './UnoCard';

/** Dark enough to read on. */
const ground = ['rgb(176, 62, 2)', 'rgb(110, 0, 2)'] as const;

const special = [
  ['Plus2R', 'aboutPlus2'],
  ['returnB', 'aboutReturn'],
  ['skipY', 'aboutSkip'],
  ['joker', 'aboutJoker'],
  ['Plus4', 'aboutPlus4'],
] as const;

export default function UnoRules() {
  const words = useTexts(texts.Uno);
  const { rules, rules2, rules3, rules4, rules5, rules6 } = words;
  return (
    <Rules look={{ ...look, ground }} title={rules}>
      {[
        <Heading key={rules2}>{rules2}</Heading>,
        ...[rules3, rules4, rules5],
        <Heading key={rules6}>{rules6}</Heading>,
        ...special.map(([card, about]) => (
          <Explained
            key={card}
            picture={<UnoCard code={card} width={52} />}
            name={nameOf(card, words).split(' ').slice(0, -1).join(' ')}
            text={words[about]}
          />
        )),
      ]}
    </Rules>
  );
}
