import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';

/** The question is whole: which answer is the right one? */
export default function GoodAnswer({
  title,
  text,
  answers,
  onChoose,
}: SheetProps<'modalQuizzGoodAnswer'>) {
  const { closeThen } = useSheet();
  return (
    <SheetPanel title={title} text={text}>
      {answers.map((answer, place) => (
        <OptionRow
          key={place}
          icon="circle-outline"
          label={answer}
          onPress={closeThen(() => onChoose(place + 1))}
        />
      ))}
    </SheetPanel>
  );
}
