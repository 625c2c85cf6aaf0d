import { useNavigation } from '../../../shared/open/navigation';
import type { SheetProps } from '../../../shared/open/names';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTones } from '../../shared/tones';
import { SeeReported } from './SeeReported';

/** From a report to what and whom it is about. */
export default function Options({ report }: SheetProps<'modalOptionsReport'>) {
  const navigation = useNavigation();
  const { orange } = useTones();
  const { idUserReported: reported, isIP } = report;

  return (
    <SheetPanel title="Options du signalement">
      {!isIP && (
        <OptionRow
          icon="account-outline"
          label="Voir le profil du signalé"
          onPress={() => navigation.replace('UserProfile', { id: reported })}
        />
      )}
      <SeeReported report={report} label={`Voir ${report.type} signalé`} />
      {!isIP && (
        <OptionRow
          icon="history"
          color={orange.ink}
          label="Voir l'historique administratif du signalé"
          onPress={() => navigation.replace('ReportsHistory', { idUser: reported })}
        />
      )}
    </SheetPanel>
  );
}
