import { Picture } from '../../shared/ui/pictures/Picture';
import type { Language } from '../../shared/words/texts';
import { Explained, Heading } from '../frame/Explained';
import type { Rules } from '../frame/HowToPlay';
import * as texts from './texts';

export function howToPlay(language: Language): Rules {
  const words = texts.VovuvorAded[language];
  const { rule1, rule2, rule5, rule8, rule11, rule16, rule17, rule18, rule19 } = words;
  return [
    words.howToPlay,
    <Heading key={rule1}>{rule1}</Heading>,
    <Heading key={rule2}>{rule2}</Heading>,
    ...[words.rule3, words.rule4],
    <Heading key={rule5}>{rule5}</Heading>,
    ...[words.rule6, words.rule7],
    <Heading key={rule8}>{rule8}</Heading>,
    ...[words.rule9, words.rule10],
    <Heading key={rule11}>{rule11}</Heading>,
    ...[words.rule12, words.rule13, words.rule14, words.rule15],
    <Heading key={rule16}>{rule16}</Heading>,
    <Explained
      key={rule17}
      picture={<Picture name="Tovregame/vovuvor_aded/bombe" size={50} />}
      name={rule17}
      text={rule18}
    />,
    <Heading key={rule19}>{rule19}</Heading>,
    ...[words.rule20, words.rule21],
  ];
}
