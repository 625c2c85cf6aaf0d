import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { CheckRow } from '../../shared/ui/CheckRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { useTexts } from '../../shared/words/texts';
import { kinds } from '../kinds';

/** Whether the list holds what the member has played already. */
export default function Filter({ kind, showsPlayed, onChange }: SheetProps<'modalFilterQuiz'>) {
  const { preferences, showPlayed } = useTexts(kinds[kind].texts);
  const { closeThen } = useSheet();
  return (
    <SheetPanel title={preferences}>
      <CheckRow label={showPlayed} checked={showsPlayed} onChange={closeThen(onChange)} />
    </SheetPanel>
  );
}
