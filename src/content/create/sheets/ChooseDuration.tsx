import { useSheet } from '../../../shared/open/openSheet';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import type { Duration } from '../form';
import { ContentCreate } from '../texts';
import { useDurationName } from '../useDurationName';
import type { SheetProps } from '../../../shared/open/names';

const durations: Duration[] = ['0', 'day', 'week', 'month'];

export default function ChooseDuration({
  duration: current,
  onChoose,
}: SheetProps<'modalContentCreateParamsLimit'>) {
  const texts = useTexts(ContentCreate);
  const nameOf = useDurationName();
  const { closeThen } = useSheet();

  return (
    <SheetPanel title={texts.timesVotes} text={texts.timesVotesDesc}>
      {durations.map((duration) => (
        <OptionRow
          key={duration}
          label={nameOf(duration)}
          checked={duration === current}
          onPress={closeThen(() => onChoose(duration))}
        />
      ))}
    </SheetPanel>
  );
}
