import { Picture } from '../../shared/ui/pictures/Picture';
import type { Language } from '../../shared/words/texts';
import { Explained, Heading } from '../frame/Explained';
import type { Rules } from '../frame/HowToPlay';
import * as texts from './texts';

export function howToPlay(language: Language): Rules {
  const words = texts.Veva[language];
  const bonuses = [
    ['thunder', words.thunder, words.rule7],
    ['power', words.rule8, words.rule9],
    ['shield', words.shield, words.rule11],
    ['health', words.rule12, words.rule13],
  ] as const;
  return [
    words.howToPlay,
    <Heading key={words.rule1}>{words.rule1}</Heading>,
    words.rule2,
    words.rule3,
    words.rule4,
    <Heading key={words.rule5}>{words.rule5}</Heading>,
    ...bonuses.map(([icon, name, text]) => (
      <Explained
        key={icon}
        picture={<Picture name={`Tovregame/veva/${icon}`} size={50} />}
        name={name}
        text={text}
      />
    )),
    words.rule14,
  ];
}
