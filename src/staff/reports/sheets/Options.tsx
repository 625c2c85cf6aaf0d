import { useNavigation } from '../../../shared/open/navigation';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTones } from '../../shared/tones';
import { kindOf, wayTo } from '../report';

/** From a report to what and whom it is about. */
export default function Options({ report }: SheetProps<'modalOptionsReport'>) {
  const { close } = useSheet();
  const navigation = useNavigation();
  const { orange } = useTones();
  const { idUserReported: reported, isIP, report_type: kind, id_object: idContent } = report;
  const way = kind === 'group_msg' ? null : wayTo(report);

  function see() {
    if (!way) {
      navigation.replace('ContentsFullscreen', { idContent, typeContent: kindOf(report) });
      return;
    }
    close();
    way.open();
  }

  return (
    <SheetPanel title="Options du signalement">
      {!isIP && (
        <OptionRow
          icon="account-outline"
          label="Voir le profil du signalé"
          onPress={() => navigation.replace('UserProfile', { id: reported })}
        />
      )}
      {kind !== 'profile' && (
        <OptionRow
          icon="eye-outline"
          color="mainTextColor"
          label={`Voir ${report.type} signalé`}
          onPress={see}
        />
      )}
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
