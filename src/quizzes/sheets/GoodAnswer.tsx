import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Spinner } from '../../shared/ui/Spinner';

/** The question is whole: which answer is the right one? */
export default function GoodAnswer({
  title,
  text,
  answers,
  onChoose,
}: SheetProps<'modalQuizzGoodAnswer'>) {
  const { busy } = useSheet();
  return (
    <SheetPanel title={title} text={text} right={busy && <Spinner size={22} />}>
      {answers.map((answer, place) => (
        <OptionRow
          key={place}
          icon="check-circle-outline"
          label={answer}
          disabled={busy}
          onPress={() => onChoose(place + 1)}
        />
      ))}
    </SheetPanel>
  );
}
