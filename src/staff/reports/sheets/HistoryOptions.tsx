import type { SheetProps } from '../../../shared/open/names';
import { useNavigation } from '../../../shared/open/navigation';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { kindOf } from '../report';

/** From a report of former days to what it was about. */
export default function HistoryOptions({ report }: SheetProps<'modalOptionsReportHistory'>) {
  const navigation = useNavigation();
  return (
    <SheetPanel title="Action à effectuer">
      {report.report_type !== 'profile' && (
        <OptionRow
          icon="eye-outline"
          label="Voir le contenu signalé"
          onPress={() =>
            navigation.replace('ContentsFullscreen', {
              idContent: report.id_object,
              typeContent: kindOf(report),
            })
          }
        />
      )}
    </SheetPanel>
  );
}
