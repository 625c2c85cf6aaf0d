import type { SheetProps } from '../../../shared/open/names';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { SeeReported } from './SeeReported';

/** From a report of former days to what it was about. */
export default function HistoryOptions({ report }: SheetProps<'modalOptionsReportHistory'>) {
  return (
    <SheetPanel title="Action à effectuer">
      <SeeReported report={report} label="Voir le contenu signalé" />
    </SheetPanel>
  );
}
