import { Picture } from '../../shared/ui/pictures/Picture';
import { useTexts } from '../../shared/words/texts';
import { Explained, Heading, Rules } from '../frame/Rules';
import { look } from './look';
import * as texts from './texts';

export default function VevaRules() {
  const words = useTexts(texts.Veva);
  const bonuses = [
    ['thunder', words.rule6, words.rule7],
    ['power', words.rule8, words.rule9],
    ['shield', words.rule10, words.rule11],
    ['health', words.rule12, words.rule13],
  ] as const;
  return (
    <Rules look={look} title={words.howToPlay}>
      {[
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
      ]}
    </Rules>
  );
}
