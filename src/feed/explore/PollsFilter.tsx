import { useState } from 'react';
import { useSheet } from '../../shared/open/openSheet';
import { CheckRow } from '../../shared/ui/CheckRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { useTexts } from '../../shared/words/texts';
import { PollsExplore } from './texts';
import type { SheetProps } from '../../shared/open/names';

/** Which polls the explorer lists. */
export default function PollsFilter({
  showAlreadyVoted,
  onChange,
}: SheetProps<'modalFilterPollsExplore'>) {
  const texts = useTexts(PollsExplore);
  const { close } = useSheet();
  const [shown, setShown] = useState(showAlreadyVoted);

  function change(show: boolean) {
    setShown(show);
    // Long enough to see the tick change.
    setTimeout(() => {
      onChange(show);
      close();
    }, 500);
  }

  return (
    <SheetPanel title={texts.preference}>
      <CheckRow
        label={texts.showPollsVoted}
        checked={shown}
        disabled={shown !== showAlreadyVoted}
        onChange={change}
      />
    </SheetPanel>
  );
}
