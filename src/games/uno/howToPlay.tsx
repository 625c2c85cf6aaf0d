import type { Language } from '../../shared/words/texts';
import { Explained, Heading } from '../frame/Explained';
import type { Rules } from '../frame/HowToPlay';
import * as texts from './texts';
import { UnoCard } from './UnoCard';

const special = [
  ['Plus2', 'R', 'aboutPlus2'],
  ['return', 'B', 'aboutReturn'],
  ['skip', 'Y', 'aboutSkip'],
  ['joker', '', 'aboutJoker'],
  ['Plus4', '', 'aboutPlus4'],
] as const;

export function howToPlay(language: Language): Rules {
  const words = texts.Uno[language];
  const { rules, rules2, rules3, rules4, rules5, rules6 } = words;
  return [
    rules,
    <Heading key={rules2}>{rules2}</Heading>,
    ...[rules3, rules4, rules5],
    <Heading key={rules6}>{rules6}</Heading>,
    ...special.map(([face, color, about]) => (
      <Explained
        key={face}
        picture={<UnoCard code={`${face}${color}`} width={52} />}
        name={words[face]}
        text={words[about]}
      />
    )),
  ];
}
