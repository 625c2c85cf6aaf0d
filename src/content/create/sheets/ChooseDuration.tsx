import { useSheet } from '../../../app/sheets/openSheet';
import { OptionRow } from '../../../app/ui/OptionRow';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import type { Duration } from '../form';
import type { CreateSheets } from '../sheets';
import { ContentCreate } from '../texts';
import { useDurationName } from '../useDurationName';

const durations: Duration[] = ['0', 'day', 'week', 'month'];

export default function ChooseDuration({
  duration: current,
  onChoose,
}: CreateSheets['modalContentCreateParamsLimit']) {
  const texts = useTexts(ContentCreate);
  const nameOf = useDurationName();
  const { close } = useSheet();

  return (
    <SheetPanel title={texts.timesVotes} text={texts.timesVotesDesc}>
      {durations.map((duration) => (
        <OptionRow
          key={duration}
          label={nameOf(duration)}
          checked={duration === current}
          onPress={() => {
            close();
            onChoose(duration);
          }}
        />
      ))}
    </SheetPanel>
  );
}
