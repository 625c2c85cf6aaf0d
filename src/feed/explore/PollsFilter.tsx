import { useState } from 'react';
import { useSheet } from '../../app/sheets/openSheet';
import { CheckRow } from '../../app/ui/CheckRow';
import { SheetPanel } from '../../app/ui/SheetPanel';
import { useTexts } from '../../app/ui/texts';
import type { ExploreSheets } from './sheets';
import { PollsExplore } from './texts';

/** Which polls the explorer lists. */
export default function PollsFilter({
  showAlreadyVoted,
  onChange,
}: ExploreSheets['modalFilterPollsExplore']) {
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
